namespace Engine.Tests;

/// <summary>A scene with a content folder of its own.</summary>
public abstract class ContentFixture : SceneFixture
{
    private string folder = "";

    [SetUp]
    public void MakeFolder()
    {
        ComponentTypes.Register(typeof(ContentFixture).Assembly);
        folder = Directory.CreateTempSubdirectory("für%20").FullName;
        Assets.Root = folder;
    }

    [TearDown]
    public void RemoveFolder()
    {
        Directory.Delete(folder, recursive: true);
        Assets.Root = ContentFolder.File("");
    }

    protected void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        Assets.Root = folder;
    }
}

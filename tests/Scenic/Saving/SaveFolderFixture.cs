namespace Vorn.Scenic.Tests;

/// <summary>Gives every test an empty folder for its saves.</summary>
internal abstract class SaveFolderFixture
{
    protected string Folder { get; private set; } = "";

    [SetUp]
    public void MakeFolder() => Folder = Directory.CreateTempSubdirectory("saves").FullName;

    [TearDown]
    public void RemoveFolder() => Directory.Delete(Folder, recursive: true);

    protected string FileOf(int slot) => Path.Combine(Folder, $"{slot:000}.ppf");

    /// <summary>The names of all saves, in their order.</summary>
    protected IEnumerable<string> Files => Directory.GetFiles(Folder, "*.ppf").Select(Path.GetFileName).Order()!;
}

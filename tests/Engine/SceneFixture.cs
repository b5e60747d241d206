namespace Engine.Tests;

/// <summary>An empty scene for every test, and a diary of what its scripts were called for.</summary>
public abstract class SceneFixture
{
    internal static List<string> Log { get; } = [];

    protected HeadlessBackend Backend { get; private set; } = null!;

    protected Loop Loop { get; private set; } = null!;

    [SetUp]
    public void Begin()
    {
        Backend = new HeadlessBackend();
        Loop = new Loop(Backend);
        Log.Clear();
    }

    [TearDown]
    public void End() => Backend.Dispose();

    protected void Run(int frames, float seconds = 0.1f)
    {
        for (int i = 0; i < frames; i++)
            Loop.Step(seconds);
    }

    /// <summary>The diary so far; it begins anew.</summary>
    protected static string Read()
    {
        string text = string.Join(' ', Log);
        Log.Clear();
        return text;
    }
}

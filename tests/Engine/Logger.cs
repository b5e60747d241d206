namespace Engine.Tests;

internal interface ILogger
{
    string Name { get; }
}

internal sealed class Logger : SceneScript, ILogger
{
    public string Name => Object.Name;

    /// <summary>What to do instead of writing, by call-in.</summary>
    public Dictionary<string, Action> Does { get; } = [];

    protected override void OnCreate() => Note("create");

    protected override void OnEnable() => Note("enable");

    protected override void OnStart() => Note("start");

    protected override void OnUpdate() => Note("update");

    protected override void OnLateUpdate() => Note("late");

    protected override void OnDisable() => Note("disable");

    protected override void OnDestroy() => Note("destroy");

    protected override void OnPause(bool paused) => Note(paused ? "pause" : "resume");

    protected override void OnQuit() => Note("quit");

    private void Note(string call)
    {
        SceneFixture.Log.Add($"{Name}.{call}");
        if (Does.TryGetValue(call, out var action))
            action();
    }
}

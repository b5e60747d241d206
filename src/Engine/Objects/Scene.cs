namespace Engine;

/// <summary>All that lives in the one scene of the process. A new <see cref="Loop"/> starts with an empty one.</summary>
internal static class Scene
{
    public static List<SceneObject> Roots { get; } = [];

    public static IBackend Backend { get; set; } = null!;

    public static FrameCalls Calls { get; private set; } = new();

    public static RoutineList Routines { get; private set; } = new();

    /// <summary>Objects and components that go at the end of the frame.</summary>
    public static Queue<object> Doomed { get; } = [];

    public static Action<Component, Exception>? Failed { get; set; }

    public static void Clear()
    {
        while (Roots.Count > 0)
            Roots[^1].End();
        Doomed.Clear();
        Calls = new();
        Routines = new();
        Failed = null;
    }

    public static void Destroy()
    {
        while (Doomed.TryDequeue(out object? doomed))
        {
            if (doomed is SceneObject item)
                item.End();
            else if (doomed is Component component)
                component.Object.Remove(component);
        }
    }

    /// <summary>One broken script must not stop the others. Where nobody listens, a failure is thrown on.</summary>
    public static void Try<T>(T component, Action<T> call) where T : Component => Try(component, call, static (c, call) => call(c));

    /// <summary>The same with an argument, so that the call captures nothing.</summary>
    public static void Try<T, TArgument>(T component, TArgument argument, Action<T, TArgument> call) where T : Component
    {
        try
        {
            call(component, argument);
        }
        catch (Exception failure) when (Failed != null)
        {
            Failed(component, failure);
        }
    }
}

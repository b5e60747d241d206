namespace Vorn.Scenic;

/// <summary>Tells the animator of its object what to do, but not before it can: what is said while the object is hidden waits.</summary>
#pragma warning disable CA1711 // it is a queue, though no collection
public sealed class AnimatorTaskQueue : SceneScript
#pragma warning restore CA1711
{
    private readonly Queue<Action<Animator>> tasks = [];

    public void SetInteger(string name, int value) => Add(animator => animator.Set(name, value));

    public void SetFloat(string name, float value) => Add(animator => animator.Set(name, value));

    public void SetBool(string name, bool value) => Add(animator => animator.Set(name, value));

    public void Play(string state) => Add(animator => animator.Play(state));

    /// <summary>Forgets what has not been done yet.</summary>
    public void Reset() => tasks.Clear();

    protected override void OnEnable() => Run();

    private void Add(Action<Animator> task)
    {
        tasks.Enqueue(task);
        if (Running)
            Run();
    }

    private void Run()
    {
        if (Object.Get<Animator>() is not { } animator)
            return;
        while (tasks.TryDequeue(out var task))
            task(animator);
    }
}

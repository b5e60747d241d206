using System.Collections;

namespace Engine;

/// <summary>Base of everything that acts by itself, frame after frame or in routines.</summary>
public abstract class SceneScript : Component
{
    internal bool Started { get; set; }

    /// <summary>Index in <see cref="FrameCalls"/>; -1 while not there.</summary>
    internal int Place { get; set; } = -1;

    internal int Routines { get; set; }

    /// <summary>
    /// Runs the first stretch at once. A step yields null (next frame), <see cref="Wait.EndOfFrame"/> or a new <see cref="Wait"/>.
    /// The routine ends at the latest when the object is deactivated.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Scene.Routines.Start(this, steps);

    public void StopRoutine(Routine? routine)
    {
        if (routine?.Owner == this)
            routine.Stop();
    }

    public void StopAllRoutines() => Scene.Routines.StopAll(this);

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStart()
    {
    }

    protected virtual void OnUpdate()
    {
    }

    /// <summary>After all updates, routines and animations of the frame.</summary>
    protected virtual void OnLateUpdate()
    {
    }

    /// <summary>The window was minimised or the machine suspended, or that ended. Losing the focus alone is no pause.</summary>
    protected virtual void OnPause(bool paused)
    {
    }

    /// <summary>The last call before the game ends.</summary>
    protected virtual void OnQuit()
    {
    }

    internal void Start() => OnStart();

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    /// <summary>The step between updates and late updates in which clips and tweens move.</summary>
    internal virtual void Animate()
    {
    }

    internal void Pause(bool paused) => OnPause(paused);

    internal void Quit() => OnQuit();

    internal override void ObjectSwitched()
    {
        if (!Object.Active)
            StopAllRoutines();
        base.ObjectSwitched();
    }

    internal override void End()
    {
        StopAllRoutines();
        base.End();
    }

    private protected override void Joined() => Scene.Calls.Add(this);

    private protected override void Left() => Scene.Calls.Remove(this);
}

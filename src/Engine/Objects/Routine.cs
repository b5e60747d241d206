using System.Collections;

namespace Engine;

/// <summary>Work that goes on over several frames. It belongs to a script and ends alone when it fails.</summary>
public sealed class Routine
{
    private readonly IEnumerator steps;
    private bool moving;

    internal Routine(SceneScript owner, IEnumerator steps) => (Owner, this.steps) = (owner, steps);

    public bool Done { get; private set; }

    internal SceneScript Owner { get; }

    /// <summary>The first frame in which it may go on.</summary>
    internal int Frame { get; private set; }

    /// <summary>In game time.</summary>
    internal double Until { get; private set; }

    internal bool WaitsForEnd { get; private set; }

    internal void Move(bool atEndOfFrame)
    {
        moving = true;
        try
        {
            if (!Done && steps.MoveNext())
                WaitFor(steps.Current, atEndOfFrame);
            else
                Stop();
        }
        catch (Exception failure) when (Scene.Failed != null)
        {
            Stop();
            Scene.Failed(Owner, failure);
        }
        finally
        {
            moving = false;
            if (Done)
                (steps as IDisposable)?.Dispose();
        }
    }

    internal void Stop()
    {
        if (Done)
            return;
        Done = true;
        Owner.Routines--;
        // An enumerator cannot be closed from inside its own step.
        if (!moving)
            (steps as IDisposable)?.Dispose();
    }

    private void WaitFor(object? step, bool atEndOfFrame)
    {
        var wait = step switch
        {
            null => Wait.NextFrame,
            Wait given => given,
            _ => throw new InvalidOperationException($"{Owner}: a routine yields null or a {nameof(Wait)}, not a {step.GetType().Name}."),
        };
        WaitsForEnd = wait == Wait.EndOfFrame;
        Frame = WaitsForEnd && !atEndOfFrame ? Time.Frame : Time.Frame + 1;
        Until = Time.Now + wait.Seconds;
    }
}

using System.Collections;

namespace Vorn.Scenic;

/// <remarks>
/// Here: windows that nobody has asked for. They open one after the other, when the player has closed all others, has put down
/// what he held, and has seen what happens in the world.
/// </remarks>
public sealed partial class ScenicWindowManager
{
    // Where one window leads to the next, there may be none for some frames.
    private const int CalmFrames = 5;

    // What lights up when a window has been opened must not flash before the ground behind it is dimmed.
    private static readonly Wait Dimming = new(0.25f);

    private readonly List<UnaskedWindow> unasked = [];
    private readonly List<IViewLoadJob> loadJobs = [];
    private float secondsToLook;

    /// <summary>A window about this is open and all behind it dimmed, or it has been forgotten.</summary>
    public event Action<object>? UnaskedEnded;

    public bool HasUnasked => unasked.Count > 0;

    private bool IsPlayerBusy =>
        frontElement != null || FindVisibilityElement() != null || pendingLoads.Count > 0 || IsLoading || Dialogs.IsOpen;

    private bool IsLoading
    {
        get
        {
            loadJobs.RemoveAll(static job => !job.IsRunning);
            return loadJobs.Count > 0;
        }
    }

    /// <param name="about">What the window is about.</param>
    /// <param name="seconds">For which the player looks at the world before.</param>
    /// <param name="open">Loads the window.</param>
    /// <param name="isFirst">It goes before those that are not.</param>
    public void OpenUnasked(object about, float seconds, Action open, bool isFirst = true)
    {
        int place = isFirst ? unasked.FindIndex(static other => !other.IsFirst) : -1;
        unasked.Insert(place < 0 ? unasked.Count : place, new(about, seconds, open, isFirst));
    }

    public bool AwaitsUnasked(object about) => unasked.Exists(window => window.About == about);

    public void ForgetUnasked(object about)
    {
        if (unasked.RemoveAll(window => window.About == about) > 0)
            UnaskedEnded?.Invoke(about);
    }

    /// <summary>Something happens in the world that the player wants to see.</summary>
    public void LetLook(float seconds) => secondsToLook = Math.Max(secondsToLook, seconds);

    private void OpenNextUnasked(float deltaTime)
    {
        secondsToLook = Math.Max(0, secondsToLook - deltaTime);
        if (unasked is not [var next, ..])
            return;

        if (IsPlayerBusy)
        {
            (next.Waited, next.Frames) = (0, 0);
            return;
        }

        next.Waited += deltaTime;
        if (++next.Frames >= CalmFrames && next.Waited >= next.Seconds && secondsToLook == 0)
        {
            unasked.RemoveAt(0);
            next.Open();
            Root.Container!.StartRoutine(EndAfterOpening(next.About));
        }
    }

    private IEnumerator EndAfterOpening(object about)
    {
        while (IsLoading)
            yield return null;
        yield return Dimming;
        UnaskedEnded?.Invoke(about);
    }

    private sealed class UnaskedWindow(object about, float seconds, Action open, bool isFirst)
    {
        public object About => about;

        public float Seconds => seconds;

        public Action Open => open;

        public bool IsFirst => isFirst;

        public float Waited { get; set; }

        public int Frames { get; set; }
    }
}

/*
 * Binds the cinema's window to the shared state: each change of the state leads to ShowState,
 * which picks the page, while the texts take their numbers from the same object. Changes before
 * the window has loaded are skipped, and OnLoadComplete catches up with the current state.
 */
using static Tormelin.VideoAdState.StateId;

namespace Tormelin;

/// <summary>The cinema's window. It is loaded at once, and shows the page of the state.</summary>
public sealed class VideoAdViewComponent : ScenicPromptViewComponentBase
{
    private readonly VideoAdState state;
    private DialogueCinemaOverview? dialogue;

    /// <summary>
    /// The count and the time are given as functions of the state, so they can be worked out again
    /// as it changes. The time is the rest still left, in whole seconds.
    /// </summary>
    public VideoAdViewComponent(ScenicViewProxy facade, string blueprint, VideoAdSettings settings, VideoAdState state)
        : base(facade, WindowName(blueprint), new()
        {
            { "amount", state.ToI18nPlaceholder(_ => state.ViewsSession) },
            { "amount_max", settings.NeededVideosForReward },
            {
                "time", state.ToI18nPlaceholder(_ => ScenicUIHelper.GetTimeString(
                    GameTime.GetWholeSeconds(state.InterlockViewsFinishTime - facade.ItemManager.CurrentTick)))
            },
        })
    {
        // Set before loading starts, since OnLoadComplete reads it.
        this.state = state;
        state.StateChangedEvent += ShowState;
        Load();
    }

    protected override void OnLoadComplete()
    {
        dialogue = Window.GetProcessor<DialogueCinemaOverview>();
        ShowState(state);
        base.OnLoadComplete();
    }

    protected override void Dispose(bool disposing)
    {
        // The state outlives the window, and would otherwise keep it in memory and go on calling
        // it.
        state.StateChangedEvent -= ShowState;
        base.Dispose(disposing);
    }

    private void ShowState(VideoAdState changed)
    {
        if (dialogue == null)
            return;

        // INITIALIZING and PREFETCHING share the waiting page with PLAYING; AVAILABLE and UNKNOWN
        // fall to the last arm.
        var window = changed.State switch
        {
            EXCEEDED => dialogue.WindowExeeded,
            PLAYING or INITIALIZING or PREFETCHING => dialogue.WindowWaiting,
            REWARDING => dialogue.WindowReward,
            _ => dialogue.WindowAvailable,
        };
        // The event is raised for counters and unchanged values too, so the pages are switched
        // only when another one is due.
        if (dialogue.ActiveWindow != window)
            dialogue.ActivateSingleWindow(window);
    }
}

/*
 * Holds the cinema's pages and makes sure that at most one given page is active. Load also queues
 * the dialogues nested in the pages, so their content is loaded together with its own.
 */
namespace Tormelin;

/// <summary>The four pages of the cinema, of which one is shown. Texts may use {amount}, {amount_max} and {time}.</summary>
public sealed class DialogueCinemaOverview : DialogueBase
{
    public SceneObject? WindowAvailable, WindowExeeded, WindowReward, WindowWaiting;

    public SceneObject? ActiveWindow => Windows.FirstOrDefault(window => window is { ActiveSelf: true });

    private SceneObject?[] Windows => [WindowAvailable, WindowExeeded, WindowReward, WindowWaiting];

    /// <summary>
    /// Null hides all pages; pages that are not set are skipped.
    /// </summary>
    public void ActivateSingleWindow(SceneObject? shown)
    {
        foreach (var window in Windows)
            window?.SetActive(window == shown);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        // Hidden pages are included, since they may be shown later without another load. The
        // dialogue leaves itself out, or it would wait for itself.
        PendingLoadContent.AddRange(GetProcessorsRecursively<DialogueBase>(includeInactive: true).Where(child => child != this));
        HandlePreloadComplete();
        LoadContent();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }
}

namespace Vorn.Scenic;

/// <summary>A citizen's wish.</summary>
public sealed class ViewCitizenTaskEntity(RootItem parentItem)
{
    public RootItem ParentItem => parentItem;

    /// <summary>None until it has started.</summary>
    public OfferItem? OfferItem { get; private set; }

    /// <summary>Seconds left.</summary>
    public float Timer { get; set; }

    public bool IsStarted { get; private set; }

    /// <summary>The player is looking at it: it does not end when its time is up.</summary>
    public bool IsLocked { get; set; }

    /// <summary>The window that tells of it, once it was opened; closed with the wish.</summary>
    public ScenicPromptViewComponentBase? Prompt { get; set; }

    public bool IsExpired => Timer < 0;

    public bool HasTask() => OfferItem != null;

    public void Start(OfferItem offerItem, float duration) => (OfferItem, Timer, IsStarted) = (offerItem, duration, true);
}

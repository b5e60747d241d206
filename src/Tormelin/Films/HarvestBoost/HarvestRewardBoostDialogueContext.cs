namespace Tormelin;

/// <summary>What the booster's window shows, and its commands.</summary>
public sealed class HarvestRewardBoostDialogueContext : DataContext
{
    public event Action? PlayVideoEvent, StartBoosterEvent, CloseMessageEvent;

    public int CurrentBoostPoints { get; set => Set(ref field, value); }

    /// <summary>0 to 1, of the most points that a player can have.</summary>
    public float CurrentBoostValue { get; set => Set(ref field, value); }

    /// <summary>Hides the button that starts the booster, so it is true without points too.</summary>
    public bool IsBoostRunning { get; set => Set(ref field, value); }

    public bool ShowBoosterIncreasedMessage { get; set => Set(ref field, value); }

    public bool ShowGeneralErrorMessage { get; set => Set(ref field, value); }

    public void PlayVideo() => PlayVideoEvent?.Invoke();

    public void StartBooster() => StartBoosterEvent?.Invoke();

    public void CloseMessage() => CloseMessageEvent?.Invoke();
}

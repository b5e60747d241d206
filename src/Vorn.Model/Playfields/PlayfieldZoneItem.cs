namespace Vorn.Model;

/// <summary>A zone that the player has unlocked.</summary>
public sealed class PlayfieldZoneItem : RootItem
{
    /// <summary>When the rewards of unlocking were granted; 0 while they were not.</summary>
    [field: Property("P160")]
    public long UnlockRewarded { get; set => Announce(Property.PlayfieldZoneUnlockRewarded, field = value); }

    public IBehaviourContainer? Behaviour { get; set; }

    public new PlayfieldZoneDefinition Definition => (PlayfieldZoneDefinition)base.Definition!;
}

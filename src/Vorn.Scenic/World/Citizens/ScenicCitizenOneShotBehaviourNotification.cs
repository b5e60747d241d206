namespace Vorn.Scenic;

/// <summary>Lets a citizen do something once, and then go on as before.</summary>
public sealed class ScenicCitizenOneShotBehaviourNotification : CustomViewNotification<ScenicCitizenOneShotBehaviourNotification>
{
    public required CharacterItem CharacterItem;

    /// <summary>One of <see cref="CitizenBehaviours"/>.</summary>
    public required string Behaviour;
}

namespace Vorn.Scenic;

/// <summary>Gives a citizen something else to do.</summary>
public sealed class ScenicCitizenChangeBehaviourNotification : CustomViewNotification<ScenicCitizenChangeBehaviourNotification>
{
    public required CharacterItem CharacterItem;

    /// <summary>One of <see cref="CitizenBehaviours"/>.</summary>
    public required string Behaviour;
}

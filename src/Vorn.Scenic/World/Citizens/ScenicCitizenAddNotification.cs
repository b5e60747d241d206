namespace Vorn.Scenic;

/// <summary>Lets somebody appear on the streets, as soon as there are any.</summary>
/// <param name="behaviour">One of <see cref="CitizenBehaviours"/>.</param>
public sealed class ScenicCitizenAddNotification(CharacterItem characterItem, string behaviour)
    : CustomViewNotification<ScenicCitizenAddNotification>
{
    public readonly CharacterItem CharacterItem = characterItem;

    public readonly string Behaviour = behaviour;
}

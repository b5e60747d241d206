/*
 * Names the citizen whose figure is to leave the streets.
 */
namespace Vorn.Scenic;

public sealed class ScenicCitizenRemoveNotification(CharacterItem characterItem) : CustomViewNotification<ScenicCitizenRemoveNotification>
{
    public readonly CharacterItem CharacterItem = characterItem;
}

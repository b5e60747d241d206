namespace Vorn.Scenic;

/// <summary>Opens a window of a quest.</summary>
public sealed class ScenicOpenQuestItemNotification : CustomViewNotification<ScenicOpenQuestItemNotification>
{
    public required QuestItem QuestItem;

    public required string Asset;
}

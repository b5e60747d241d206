namespace Tormelin;

/// <summary>Opens the list of the story's quests.</summary>
public sealed class ScenicOpenQuestBookNotification : CustomViewNotification<ScenicOpenQuestBookNotification>
{
    /// <summary>The window's name, without "UI/popup_".</summary>
    public string AssetName = "";
}

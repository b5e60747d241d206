namespace Vorn.Scenic;

/// <summary>Opens the window with the player's settings.</summary>
public sealed class ScenicOpenPopupSettingNotification : CustomViewNotification<ScenicOpenPopupSettingNotification>
{
    /// <summary>With "UI/" before the window's name.</summary>
    public required string Asset;
}

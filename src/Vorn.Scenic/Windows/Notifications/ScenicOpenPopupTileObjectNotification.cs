namespace Vorn.Scenic;

/// <summary>Opens the window of something on the playfield.</summary>
public sealed class ScenicOpenPopupTileObjectNotification : CustomViewNotification<ScenicOpenPopupTileObjectNotification>
{
    /// <summary>The state for which the window is made, such as "producing".</summary>
    public required string Identifier;

    public required string Asset;

    public required RootItem Item;

    public I18nPlaceholders? I18nPlaceholders;
}

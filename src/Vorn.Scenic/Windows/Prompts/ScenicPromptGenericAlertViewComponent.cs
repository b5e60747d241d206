namespace Vorn.Scenic;

/// <summary>A notice made of three texts of the catalogue.</summary>
public sealed class ScenicPromptGenericAlertViewComponent(
    ScenicViewProxy facade, string title, string message, string button, string asset, string iconAsset = "")
    : ScenicPromptSimpleViewComponent(facade, asset, iconAsset, new()
    {
        { "title", facade.I18nManager.GetFormatted(title) },
        { "message", facade.I18nManager.GetFormatted(message) },
        { "button", facade.I18nManager.GetFormatted(button) },
    });

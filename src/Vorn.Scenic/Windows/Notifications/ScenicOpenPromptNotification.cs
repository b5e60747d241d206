namespace Vorn.Scenic;

/// <summary>Opens a prompt. What the player answers comes to the prompt mediator, together with owner and arguments.</summary>
public sealed class ScenicOpenPromptNotification(
    ScenicPromptViewComponentBase viewComponent, object? owner = null, object?[]? arguments = null)
    : CustomViewNotification<ScenicOpenPromptNotification>
{
    public readonly ScenicPromptViewComponentBase ViewComponent = viewComponent;

    public readonly object? Owner = owner;

    public readonly object?[] Arguments = arguments ?? [];
}

namespace Vorn.Scenic;

/// <summary>Everything is loaded, the player may play.</summary>
public sealed class ScenicViewStartupFinishNotification : CustomControllerNotification<ScenicViewStartupFinishNotification>;

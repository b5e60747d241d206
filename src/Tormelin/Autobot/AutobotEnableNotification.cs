namespace Tormelin;

/// <summary>Lets the <see cref="AutobotMediator"/> play. Nothing in the game sends it: it is for developers.</summary>
public sealed class AutobotEnableNotification : CustomViewNotification<AutobotEnableNotification>;

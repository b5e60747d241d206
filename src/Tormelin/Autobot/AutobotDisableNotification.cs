/*
 * Tells AutobotMediator to stop listening to game changes; carries no data.
 */
namespace Tormelin;

public sealed class AutobotDisableNotification : CustomViewNotification<AutobotDisableNotification>;

namespace Tormelin;

/// <summary>The player wants to see the market's stalls.</summary>
public sealed class ScenicOpenMarketPlaceNotification : CustomViewNotification<ScenicOpenMarketPlaceNotification>;

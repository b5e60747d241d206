namespace Vorn.Scenic;

/// <summary>The player is about to place what he buys.</summary>
public sealed class ScenicTileObjectPlaceOfferEnableNotification : CustomViewNotification<ScenicTileObjectPlaceOfferEnableNotification>;

namespace Vorn.Scenic;

/// <summary>The player places nothing new any more.</summary>
public sealed class ScenicTileObjectPlaceOfferDisableNotification : CustomViewNotification<ScenicTileObjectPlaceOfferDisableNotification>;

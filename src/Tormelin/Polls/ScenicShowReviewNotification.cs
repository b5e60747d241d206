namespace Tormelin;

/// <summary>Asks the player for a review of the game.</summary>
public sealed class ScenicShowReviewNotification : CustomViewNotification<ScenicShowReviewNotification>;

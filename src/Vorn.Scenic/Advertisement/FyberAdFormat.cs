/*
 * Sorts the kit's answers; offer walls start at once, the others are held.
 */
namespace Vorn.Scenic;

public enum FyberAdFormat
{
    OfferWall,
    RewardedVideo,
    Interstitial,
}

/*
 * Narrows the offer prompt to offers of the family OfferDestruct.
 */
namespace Vorn.Scenic;

/// <summary>Asks whether something is to be torn down.</summary>
public sealed class ScenicPromptDestructingViewComponent(
    ScenicViewProxy facade,
    string asset,
    string iconAsset,
    TileObjectItem tileObject,
    OfferItem destructOffer,
    Action<object?, ViewEventArguments>? callback = null)
    : ScenicPromptOfferItemViewComponent(facade, asset, Check(destructOffer), iconAsset, callback, tileObject)
{
    /// <summary>
    /// Runs while the arguments for the base constructor are evaluated, so a wrong offer throws
    /// before the base constructor has begun.
    /// </summary>
    private static OfferItem Check(OfferItem offer) =>
        offer.Definition.Family == Family.OfferDestruct ? offer : throw new ArgumentException("Offer has wrong family.", nameof(offer));
}

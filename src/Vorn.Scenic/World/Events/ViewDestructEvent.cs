using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The tile object is to be torn down.</summary>
public sealed record ViewDestructEvent : IBehaviourTreeEvent
{
    /// <exception cref="ArgumentException">The offer is for something else.</exception>
    public ViewDestructEvent(OfferItem offer) => Offer = offer.Definition.Family == Family.OfferDestruct
        ? offer
        : throw new ArgumentException("Offer has wrong family.", nameof(offer));

    public OfferItem Offer { get; }
}

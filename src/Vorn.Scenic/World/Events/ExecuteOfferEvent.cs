using Common.Tree;

namespace Vorn.Scenic;

/// <summary>The player takes an offer.</summary>
/// <param name="Event">What he wants by it.</param>
public sealed record ExecuteOfferEvent(OfferItem Offer, IBehaviourTreeEvent? Event) : IBehaviourTreeEvent;

using Common.Tree;

namespace Tormelin;

/// <summary>The stalls of the market have something else to offer, or nothing.</summary>
public sealed record ScenicMarketPlaceOfferChangeBehaviour(IReadOnlyList<ViewMarketPlaceOfferHolder> MarketPlaceOfferHolders)
    : IBehaviourTreeEvent;

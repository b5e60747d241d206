using Common.Tree;

namespace Vorn.Scenic;

/// <summary>A window needs these offers.</summary>
/// <param name="Owner">Comes back with the answer.</param>
public sealed record CreateOfferItemsEvent(IEnumerable<OfferDefinition> OfferDefinitions, RootItem[] TradeIns, object? Owner)
    : IBehaviourTreeEvent;

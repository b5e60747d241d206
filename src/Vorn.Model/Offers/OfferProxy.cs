using Common.Mvc;

namespace Vorn.Model;

/// <summary>Makes offers of their definitions and tells the views about them.</summary>
public sealed class OfferProxy : CustomProxy<OfferProxy>
{
    public const ushort DefaultOfferCount = 1;

    /// <summary>The callbacks fill in limits, invoices and state. The offer is announced unless its state is unknown.</summary>
    /// <param name="owner">Passed on with the announcement, so that the requester can recognise the answer.</param>
    public OfferItem CreateOffer(
        OfferDefinition offerDefinition,
        Action<OfferItem>? offerItemSetupExceedAmountCallback,
        Action<OfferItem>? offerItemCallback,
        ushort count = DefaultOfferCount,
        float share = 1,
        object? owner = null,
        int limitOffset = 0,
        params RootItem[] tradeIns)
    {
        var offer = SetUp(
            offerDefinition, offerItemSetupExceedAmountCallback, offerItemCallback, count, share, limitOffset, tradeIns);
        HasCreatedOffer(offer.State == OfferState.Unknown ? [] : [offer], owner);
        return offer;
    }

    /// <summary>Only the offers with a known state are given and announced, all at once.</summary>
    public IReadOnlyList<OfferItem> CreateOffers(
        IEnumerable<OfferDefinition> offerDefinitions,
        Action<OfferItem>? offerItemSetupExceedAmountCallback,
        Action<OfferItem>? offerItemCallback,
        object? owner = null,
        int limitOffset = 0,
        params RootItem[] tradeIns)
    {
        OfferItem[] offers =
        [
            .. offerDefinitions
                .Select(definition => SetUp(
                    definition,
                    offerItemSetupExceedAmountCallback,
                    offerItemCallback,
                    DefaultOfferCount,
                    1,
                    limitOffset,
                    tradeIns))
                .Where(offer => offer.State != OfferState.Unknown),
        ];
        HasCreatedOffer(offers, owner);
        return offers;
    }

    public void HasCreatedOffer(IReadOnlyList<OfferItem> offerItems, object? owner) =>
        SendNotification(new OfferCreatedNotification { OfferItems = offerItems, Owner = owner });

    public void HasUpdatedOffer(OfferItem offerItem, object? owner) =>
        SendNotification(new OfferUpdatedNotification { OfferItem = offerItem, Owner = owner });

    /// <param name="index">Which of the booked items it is.</param>
    public void HasExecutedOffer(OfferItem offerItem, RootItem? newItem, int index, object? owner) => SendNotification(
        new OfferExecutedNotification { OfferItem = offerItem, BookedItem = newItem, Index = index, ParentOwner = owner });

    /// <summary>What the player has of the offered thing.</summary>
    public static long GetOfferedStockAmount(OfferItem offerItem, ItemManager? itemManager) =>
        itemManager?.GetDefinitionTotalStockAmount(offerItem.Definition.OfferedDefinition, false) ?? 0;

    private static OfferItem SetUp(
        OfferDefinition definition,
        Action<OfferItem>? setUpExceedAmount,
        Action<OfferItem>? evaluate,
        ushort count,
        float share,
        int limitOffset,
        RootItem[] tradeIns)
    {
        var offer = ItemManager.CreateMemory<OfferItem>(definition)!;
        offer.OfferCount = count;
        offer.OfferShare = share;
        offer.TradeIns = tradeIns;
        offer.LimitOffset = (short)limitOffset;
        setUpExceedAmount?.Invoke(offer);
        evaluate?.Invoke(offer);
        return offer;
    }
}

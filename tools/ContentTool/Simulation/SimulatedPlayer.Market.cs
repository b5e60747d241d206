using Common.Utility;
using Tormelin;
using Vorn.Model;

namespace ContentTool;

internal sealed partial class SimulatedPlayer
{
    /// <summary>Pearls are bought from idle coins, and only as many as the dearest thing costs.</summary>
    private const int IdleCoins = 4000, EnoughPearls = 25;

    /// <summary>None until a quest has led him to the market.</summary>
    private MarketPlaceStalls? stalls;

    /// <summary>Buys what is wanted and can be spared, and sends away a merchant who has nothing of use.</summary>
    private void VisitMarket()
    {
        if (stalls is null)
            return;
        stalls.GenerateOffersWhenAvailable();
        stalls.Refresh();
        var open = stalls.OfferHolders.Where(stall => stall.GetState(World.CurrentTick) != OfferState.Pending).ToList();
        if (open.Find(IsBargain) is { } bargain)
            Buy(bargain);
        else if (open.Count == stalls.OfferHolders.Count && open.Count > 0)
            stalls.Renew(RandomHelper.GetRandomEntry(open));
    }

    private void BuyCheapestStall()
    {
        stalls ??= game.CreateMarket();
        stalls.GenerateOffersWhenAvailable();
        stalls.Refresh();
        if (stalls.OfferHolders.MinBy(stall => stall.GetInvoices().Sum(invoice => invoice.TotalFeeAmount)) is { } cheapest)
            Buy(cheapest);
    }

    private void Buy(ViewMarketPlaceOfferHolder stall)
    {
        if (stalls!.Buy(stall, out _) == OfferState.OK)
            Deeds++;
    }

    private bool IsBargain(ViewMarketPlaceOfferHolder stall) =>
        stall.GetGoods() is [var (goods, _), ..]
        && Spare(goods) < (goods.Id == KnownIds.Pearls && Coins - saving > IdleCoins ? EnoughPearls : 0)
        && stall.GetInvoices().All(invoice => invoice.FeeDefinition.Id == KnownIds.SoftCurrency
            ? Coins - saving >= Plenty * invoice.TotalFeeAmount
            : Spare(invoice.FeeDefinition) >= invoice.TotalFeeAmount);
}

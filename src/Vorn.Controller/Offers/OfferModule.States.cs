/*
 * Works out what an offer shows the player: the excess over the limit, the invoices and the state.
 * Judge computes the invoices before the state, because GetState looks for a deficiency among
 * them. ComputeExcess only fills in an amount; the state comes from the separate test in
 * IsLimitReached.
 */
namespace Vorn.Controller;

public sealed partial class OfferModule
{
    /// <summary>By how much executing the offer would exceed the limit of what it grants.</summary>
    private void ComputeExcess(OfferItem offer)
    {
        long limit = offer.Definition.OfferedDefinition switch
        {
            null => 0,
            ResourceDefinition resource => resource.HasStockMaxLimit() ? resource.StockMaxLimit : 0,
            var offered => offered.Limit,
        };
        // A limit of 0 means that there is none. With a limit of 10, a stock of 8 and a total of
        // 5, the excess is 3.
        if (limit != 0)
        {
            offer.ExceedLimitAmount =
                Math.Max(0, OfferProxy.GetOfferedStockAmount(offer, World) + offer.GetTotalAmount() - limit);
        }
    }

    private void Judge(OfferItem offer)
    {
        if (offer.OfferCount > 0)
            offer.Invoices = ComputeInvoices(offer);
        offer.State = GetState(offer);
    }

    /// <summary>Deposits of the items given in exchange count as paid.</summary>
    private List<ChargeInvoice> ComputeInvoices(OfferItem offer)
    {
        var invoices = ChargeDefinition.CheckBalance(offer, World);
        foreach (var deposit in offer.TradeIns is [] ? [] : offer.TradeIns.SelectMany(World.Charges.GetBailments))
        {
            // An invoice of 100 with deposits of 30 and 80 falls to -10 and is dropped below; a
            // deposit without an invoice for the same definition is ignored.
            if (invoices.Find(invoice => invoice.FeeDefinition.Id == deposit.ChargedDefinitionId) is { } invoice)
                invoice.TotalFeeAmount -= deposit.ChargedAmount;
        }

        invoices.RemoveAll(invoice => invoice.TotalFeeAmount <= 0);
        return invoices;
    }

    /// <summary>
    /// The first obstacle found is the one reported, so a missing requirement hides a reached
    /// limit, and both hide a lack of funds.
    /// </summary>
    private OfferState GetState(OfferItem offer)
    {
        var definition = offer.Definition;
        if (offer.OfferCount == 0 || definition is { OfferedDefinitionId: not 0, OfferedDefinition: null })
            return OfferState.Unknown;
        if (!definition.FulfilsAllRequirements(World))
            return OfferState.NoRequirements;
        if (definition.OfferedDefinition?.FulfilsAllRequirements(World) == false)
            return OfferState.NoOfferedRequirements;
        if (IsLimitReached(offer))
            return OfferState.LimitExceeded;

        return offer.Invoices.Any(invoice => invoice.IsDeficiency) ? OfferState.NoChargeBalance : OfferState.OK;
    }

    private bool IsLimitReached(OfferItem offer)
    {
        // Multiplied as long so that large counts don't overflow, then capped to fit an int. An
        // offset can cancel the amount: 2 * 5 with -10 gives 0, which never counts as reaching the
        // limit.
        long amount = (offer.OfferCount * (long)offer.Definition.OfferedAmount) + offer.LimitOffset;
        return amount > 0
            && offer.Definition.OfferedDefinition?.LimitReached(World, (int)Math.Min(amount, int.MaxValue / 2)) == true;
    }
}

/*
 * Answers the notifications that create, update and execute offers, and keeps the proxy through
 * which offers are made and announced. Creating hands ComputeExcess and Judge to the proxy, while
 * updating calls them itself and then announces the result. Callbacks run last, after the offers
 * have been dealt with.
 */
namespace Vorn.Controller;

/// <summary>
/// Judges offers: what they would cost the player now, and whether he can have them. Executing one charges him, books
/// what is offered and pays the rewards.
/// </summary>
public sealed partial class OfferModule : ModuleBase
{
    private readonly OfferProxy proxy;

    public OfferModule(IMvcHandler mvc, string userProxyName)
        : base(mvc, userProxyName)
    {
        proxy = AddProxy(new OfferProxy());
        // Creating and updating run without the player's lock; executing takes the default and
        // holds it from the fresh judgement through to the callback.
        AddCommand<OfferCreateSingleNotification>("Create offer failed: ", Create, changesWorld: false);
        AddCommand<OfferCreateListNotification>("Create offer failed: ", Create, changesWorld: false);
        AddCommand<OfferUpdateSingleNotification>("Update single offer failed: ", Update, changesWorld: false);
        AddCommand<OfferUpdateListNotification>("Update list offer failed: ", Update, changesWorld: false);
        AddCommand<OfferExecuteNotification>("Execute offer failed: ", Execute);
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new OfferModuleException(message, cause);

    private void Create(OfferCreateSingleNotification request)
    {
        // ComputeExcess and Judge go along as delegates, so the proxy needs no knowledge of the
        // rules in this module.
        var offer = proxy.CreateOffer(
            request.Definition,
            ComputeExcess,
            Judge,
            request.Count,
            request.Share,
            request.Owner,
            request.LimitOffset,
            request.TradeIns);
        request.Callback?.Invoke(offer);
    }

    private void Create(OfferCreateListNotification request)
    {
        var offers = proxy.CreateOffers(
            request.Definitions, ComputeExcess, Judge, request.Owner, request.LimitOffset, request.TradeIns);
        request.Callback?.Invoke(offers);
    }

    private void Update(OfferUpdateSingleNotification request)
    {
        Update(request.OfferItem, request.Count, request.Share, request.Owner);
        request.Callback?.Invoke(request.OfferItem);
    }

    private void Update(OfferUpdateListNotification request)
    {
        // Each offer is judged and announced on its own, and the callback follows once for the
        // whole list.
        foreach (var offer in request.OfferItems)
            Update(offer, request.Count, request.Share, request.Owner);
        request.Callback?.Invoke(request.OfferItems);
    }

    /// <summary>
    /// A null count or share keeps the present value. Both are set before ComputeExcess and Judge,
    /// which depend on them, and the announcement comes last so that listeners see the new state.
    /// </summary>
    private void Update(OfferItem offer, ushort? count, float? share, object? owner)
    {
        offer.OfferCount = count ?? offer.OfferCount;
        offer.OfferShare = share ?? offer.OfferShare;
        ComputeExcess(offer);
        Judge(offer);
        proxy.HasUpdatedOffer(offer, owner);
    }
}

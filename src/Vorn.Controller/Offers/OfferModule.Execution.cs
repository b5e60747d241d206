/*
 * Executes an offer in a fixed order: judge it afresh, charge the player, book what is offered
 * with its deposits, pay the rewards, then commit and announce. The steps are sent as silent
 * commands to other modules, so that one commit at the end shows them together. If booking or
 * rewarding fails with a PlayerModuleException, the fees are refunded and the failure goes on to
 * the sender.
 */
using static Vorn.Model.RewardDefinition;

namespace Vorn.Controller;

public sealed partial class OfferModule
{
    private void Execute(OfferExecuteNotification request)
    {
        var offer = request.OfferItem;
        // Has to come before Judge, which overwrites the state and with it the mark that the offer
        // was booked.
        if (offer.State == OfferState.Booked)
            throw new ArgumentException("Given offer was already executed");

        ComputeExcess(offer);
        Judge(offer); // the world may have changed since the player saw it
        var booked = new List<RootItem>();
        if (offer.State == OfferState.OK)
            Execute(offer, booked, request.Owner);
        else
            proxy.HasUpdatedOffer(offer, request.Owner);
        request.Callback?.Invoke(offer.State == OfferState.Booked, booked);
    }

    private void Execute(OfferItem offer, List<RootItem> booked, object? owner)
    {
        var definition = offer.Definition;
        // Stays outside the try, so that Refund only answers a debit that went through.
        Execute(new PlayerChargesDebitNotification
        {
            ChargeDefinitions = definition.OfferChargeDefinitions,
            Count = offer.OfferCount,
            Share = offer.OfferShare,
            Silent = true,
        });

        try
        {
            if (definition.OfferedDefinition is { } offered)
                Book(offer, offered, booked);
            Reward(offer, definition.OfferExecutedRewards, RewardType.Default, owner);
            Reward(offer, definition.OfferExecutedUpfrontRewards, RewardType.Upfront, owner);
        }
        catch (PlayerModuleException)
        {
            Refund(offer);
            throw;
        }

        // Set only after charging, booking and rewarding have succeeded, because the requester's
        // callback reads success from this state.
        offer.State = OfferState.Booked;
        UserProxy.Commit();
        // Three booked items are announced with the indexes 0, 1 and 2; an offer that booked none
        // is still announced once, with null and index 0.
        for (int i = 0; i < booked.Count; i++)
            proxy.HasExecutedOffer(offer, booked[i], i, owner);
        if (booked.Count == 0)
            proxy.HasExecutedOffer(offer, null, 0, owner);
    }

    private void Book(OfferItem offer, RootDefinition offered, List<RootItem> booked) => Execute(
        new PlayerBookNotification
        {
            DefinitionId = offered.Id,
            Amount = offer.GetTotalAmount(),
            Silent = true,
            Callback = items =>
            {
                // The list must be filled before the booking command returns, since the
                // announcements read it afterwards.
                booked.AddRange(items);

                // What was lent with them was not paid for, so it has no deposit to give back.
                foreach (var item in items.Where(item => item is not ResourceItem && item.DefinitionId == offered.Id))
                    BookBailments(offer, item);
            },
        });

    /// <summary>
    /// Passes no count because it runs once for each booked item, while the debit covers the whole
    /// offer with OfferCount.
    /// </summary>
    private void BookBailments(OfferItem offer, RootItem item) => Execute(new PlayerChargesBailmentNotification
    {
        ChargeDefinitions = offer.Definition.OfferChargeDefinitions,
        LinkedItem = item,
        Share = offer.OfferShare,
        Silent = true,
    });

    /// <summary>
    /// The rewards grow with the size of the offer: a share of 0.5 made 3 times gives a factor of
    /// 1.5.
    /// </summary>
    private void Reward(
        OfferItem offer, IReadOnlyCollection<RewardDefinition> rewards, RewardType type, object? owner)
    {
        if (rewards.Count == 0)
            return;

        Execute(new PlayerRewardsNotification
        {
            RewardDefinitions = rewards,
            Factor = offer.OfferShare * offer.OfferCount,
            RewardType = type,
            ParentItem = owner as RootItem,
            StopsAtFailure = true,
            Silent = true,
        });
    }

    /// <summary>Fees in other things than resources were never taken.</summary>
    private void Refund(OfferItem offer) => Execute(new PlayerChargesRefundNotification
    {
        ChargeDefinitions =
            [.. offer.Definition.OfferChargeDefinitions.Where(charge => charge.FeeDefinition is ResourceDefinition)],
        Count = offer.OfferCount,
        Share = offer.OfferShare,
    });
}

using Common.Utility;

namespace Tormelin;

/// <remarks>A spin's prize is booked in the same step as its price: no save, and no end of the game, can come between them.</remarks>
public sealed partial class FortuneWheelMediator
{
    /// <summary>Spins that have their prize, until the news of their execution arrives.</summary>
    private readonly List<OfferItem> rewardedSpins = [];

    private FortuneWheelBridge? bridge;

    public bool IsBridgePresent() => GetBridge() != null;

    /// <summary>None until the rules have booked the well's demand.</summary>
    private FortuneWheelBridge? GetBridge()
    {
        if (bridge != null
            || Facade.ItemManager.Demands.FirstOrDefault(item => item.Definition.Family == Family.DemandCustom) is not { } demand)
        {
            return bridge;
        }

        bridge = new(demand);
        bridge.SplashedEvent += () => representationZoomed?.Object.Get<ClipPlayer>()?.Play("spin");
        RenewOffers(bridge);
        representation?.SetBridge(bridge);
        return bridge;
    }

    private void RenewOffers(FortuneWheelBridge wheel) =>
        wheel.UpdateOffers(CreateOffer(executeOfferFamily, wheel.DemandItem), CreateOffer(boostOfferFamily, wheel.DemandItem));

    private OfferItem? CreateOffer(Family family, DemandItem item, bool haveToFulfilRequirements = true)
    {
        OfferItem? created = null;
        var definition = item.Definition.GetOwningOffersByFamily(family)
            .FirstOrDefault(offer => !haveToFulfilRequirements || offer.FulfilsAllRequirements(Facade.ItemManager));
        if (definition != null)
            Controller.ExecuteCommand(new OfferCreateSingleNotification { Definition = definition, Callback = offer => created = offer });
        return created;
    }

    private void Spin(FortuneWheelBridge wheel, bool isBoost)
    {
        // The player may have got gems since the offers were made.
        RenewOffers(wheel);
        if ((isBoost ? wheel.BoostOffer : wheel.ExecuteOffer) is not { } offer || wheel.GetPossibleRewards().Count == 0)
            return;

        if (isBoost && offer.State != OfferState.OK)
        {
            var prompt = new ScenicPromptChargeDeficienciesViewComponent(
                Facade, "popup_prompt_deficiency", "Icons/deficiency_default", offer);
            View.SendNotification(new ScenicOpenPromptNotification(prompt, arguments: [offer]));
            return;
        }

        if (isBoost)
            wheel.BoostOfferClicked();
        Controller.ExecuteCommand(new BehaviourFireEventRegisteredNotification
        {
            BehaviourActor = wheel.DemandItem,
            BehaviourTreeEvent = new ExecuteEvent { Item = offer },
        });
        if (offer.State != OfferState.Booked)
            return;

        rewardedSpins.Add(offer);
        if (isBoost)
            CountBoughtCoin();
        RewardUser(wheel);
        RenewOffers(wheel);
    }

    /// <summary>Quests count the coins that were tossed, and a bought one is tossed as well.</summary>
    private void CountBoughtCoin()
    {
        Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = KnownIds.FortuneWheelCoin });
        if (Facade.ItemManager.Resources.GetEntryByDefinition(KnownIds.FortuneWheelCoin) is { } coins)
            Controller.ExecuteCommand(new PlayerDebitSingleNotification { ItemId = coins.Id });
    }

    /// <summary>A spin is known by its owner and its family: the bridge's offers may have been replaced since it was paid.</summary>
    private void HandleOfferExecuted(FortuneWheelBridge wheel, OfferExecutedNotification executed)
    {
        var family = executed.OfferItem.Definition.Family;
        bool isSpin = wheel.DemandItem.Equals(executed.ParentOwner) && (family == executeOfferFamily || family == boostOfferFamily);
        if (isSpin && executed.Index == 0 && rewardedSpins.RemoveAll(spin => ReferenceEquals(spin, executed.OfferItem)) == 0)
            RewardUser(wheel);
        RenewOffers(wheel);
    }

    private void RewardUser(FortuneWheelBridge wheel)
    {
        if (wheel.GetPossibleRewards() is not { Count: > 0 } prizes)
            return;

        var prize = prizes[RandomHelper.GetRandomInteger(0, prizes.Count)];
        var gain = prize.Definition.GainDefinition!;
        Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = gain.Id, Amount = prize.GainedAmount });
        Controller.ExecuteCommand(new DemandIncreaseExecutedNotification { DemandItem = wheel.DemandItem });
        wheel.UserRewarded([new(gain, prize.GainedAmount)]);
    }
}

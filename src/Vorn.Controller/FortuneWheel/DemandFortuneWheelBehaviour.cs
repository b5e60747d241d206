using Common.Utility;
using Node = Common.Tree.Composite<Vorn.Controller.DemandBehaviourContext>;

namespace Vorn.Controller;

/// <summary>
/// Every day the wheel gets new prizes and the player a coin for it. Daily visits are rewarded by a meter that
/// a missed day empties. Which prize a turn wins is drawn where the wheel is shown.
/// </summary>
public sealed class DemandFortuneWheelBehaviour : BehaviourBase<DemandBehaviourContext>
{
    private const long ResetTime = 3 * TimeSpan.TicksPerHour;
    private const long PrizesPause = 5 * TimeSpan.TicksPerSecond;
    private const long FullMeter = 6;

    // From a morning to the late evening of the next day, wherever the player lives.
    private const long LongestPause = 40 * TimeSpan.TicksPerHour;

    private long nextPrizes;

    /// <summary>The first 3 o'clock after the last visit. In America that is in the evening.</summary>
    private static long GetNextReset(long lastVisit) =>
        lastVisit + TimeSpan.TicksPerDay - ((lastVisit - ResetTime) % TimeSpan.TicksPerDay);

    /// <summary>
    /// One large prize, then smaller ones: each takes its weight from a budget, and the less is left, the smaller are
    /// the prizes that may follow. Fewer than wanted when nothing fits any more.
    /// </summary>
    /// <param name="randomizer">The game's own if none is given.</param>
    public static List<RewardDefinition> DrawPrizes(
        RewardDefinition definition, Func<RewardDefinition, bool> isEligible, Random? randomizer = null)
    {
        var eligible = definition.SubRewards.Where(prize => isEligible(prize.Key)).OrderBy(prize => prize.Value).ToList();
        double sum = eligible.Sum(prize => prize.Value);
        double budget = (sum / 10) + 30;

        var prizes = new List<RewardDefinition>();
        while (prizes.Count < definition.GainAmount)
        {
            double most = budget < 35 ? 4 : budget < 57 ? 9 : 15;
            var candidates = prizes.Count == 0
                ? eligible.FindAll(prize => prize.Value > (sum / 15) + 1)
                : eligible.FindAll(prize => prize.Value <= most);
            if (candidates.Count == 0)
                break;

            var drawn = candidates[(randomizer ?? RandomHelper.Randomizer).Next(candidates.Count)];
            eligible.Remove(drawn);
            budget -= drawn.Value;
            prizes.Add(drawn.Key);
        }

        return prizes;
    }

    protected override DemandBehaviourContext CreateContext(IBehaviourActor actor, IBehaviourTreeEvent? treeEvent) =>
        new((DemandItem)actor, treeEvent);

    protected override Node GetComposite() => FirstOf(
        If(context => context.CurrentTick >= GetNextReset(context.DemandItem.DemandTimeStart), Do(Reset)),
        If(context => context.CurrentTick >= nextPrizes && !HasPrizes(context), Do(RenewPrizes)),
        DoIf(context => context.Event is ExecuteEvent { Item: OfferItem { State: OfferState.OK } }, ExecuteOffer),
        // Whoever has had his coin in the morning has not missed the evening.
        If(context => context.CurrentTick - context.DemandItem.DemandTimeStart > TimeSpan.TicksPerHour, Do(NoteVisit)));

    // Stamped first: should a booking fail, the day is not given again and again.
    private void Reset(DemandBehaviourContext context)
    {
        var wheel = context.DemandItem;
        bool hasMissedDay = context.CurrentTick - wheel.DemandTimeStart > LongestPause
            && (new DateTime(context.CurrentTick).Date - new DateTime(wheel.DemandTimeStart).Date).Days > 1;
        NoteVisit(context);

        TakeStock(wheel, KnownIds.BoughtLoginMeter);
        TakeStock(wheel, KnownIds.FortuneWheelCoin);
        if (hasMissedDay && TakeStock(wheel, KnownIds.LoginMeter))
            Controller.ExecuteCommand(new DemandCancelNotification { DemandItem = wheel });

        PutPrizes(wheel, DrawPrizes(wheel));
        if (wheel.Manager!.Resources.GetStock(KnownIds.LoginMeter) > FullMeter)
            TakeStock(wheel, KnownIds.LoginMeter);
        Controller.ExecuteCommand(new PlayerRewardsNotification
        {
            RewardDefinitions = [GetReward(wheel, KnownIds.LoginMeterStep)],
            ParentItem = wheel,
        });
        GiveCoin(wheel);
    }

    private void NoteVisit(DemandBehaviourContext context)
    {
        var (wheel, now) = (context.DemandItem, context.CurrentTick);
        wheel.DemandTimeStart = now;
        wheel.DemandRunningDuration = GetNextReset(now) - now;
        // Of a visit that brings nothing the save game would not hear.
        Controller.ExecuteCommand(new ProgressPushScoreNotification { Weight = ProgressScoreWeight.Low });
    }

    private void RenewPrizes(DemandBehaviourContext context)
    {
        nextPrizes = context.CurrentTick + PrizesPause;
        var wheel = context.DemandItem;
        if (GetReward(wheel, KnownIds.FortuneWheelPrizes).FulfilsAllRequirements(wheel.Manager!)
            && DrawPrizes(wheel) is { Count: > 0 } prizes)
        {
            PutPrizes(wheel, prizes);
        }
    }

    private void PutPrizes(DemandItem wheel, List<RewardDefinition> prizes)
    {
        Controller.ExecuteCommand(
            new PlayerDismissRewardsNotification { ParentItem = wheel, DoNotNotify = true, Silent = true });
        Controller.ExecuteCommand(new PlayerRewardsNotification
        {
            RewardDefinitions = prizes,
            RewardType = RewardDefinition.RewardType.Upfront,
            ParentItem = wheel,
            DoNotNotify = true,
        });
    }

    private void GiveCoin(DemandItem wheel)
    {
        if (wheel.Definition.GetOwningOffersByFamily(Family.OfferConstruct) is not [var coin, ..])
            return;

        Controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = coin,
            Owner = wheel,
            Callback = offer => Execute(wheel, offer),
        });
    }

    private void ExecuteOffer(DemandBehaviourContext context) =>
        Execute(context.DemandItem, (OfferItem)((ExecuteEvent)context.Event!).Item!);

    private void Execute(DemandItem wheel, OfferItem offer) =>
        Controller.ExecuteCommand(new OfferExecuteNotification { OfferItem = offer, Owner = wheel });

    /// <summary>False if the player never had any.</summary>
    private bool TakeStock(DemandItem wheel, uint resourceId)
    {
        if (wheel.Manager!.Resources.GetEntryByDefinition(resourceId) is not { } stock)
            return false;

        Controller.ExecuteCommand(new PlayerDebitSingleNotification { ItemId = stock.Id, Amount = stock.StockAmount });
        return true;
    }

    private static bool HasPrizes(DemandBehaviourContext context)
    {
        foreach (var reward in context.DemandItem.Manager!.Rewards)
        {
            if (reward.RewardSourceItemId == context.DemandItem.Id)
                return true;
        }

        return false;
    }

    private static List<RewardDefinition> DrawPrizes(DemandItem wheel) =>
        DrawPrizes(GetReward(wheel, KnownIds.FortuneWheelPrizes), prize => prize.FulfilsAllRequirements(wheel.Manager!));

    private static RewardDefinition GetReward(DemandItem wheel, uint id) =>
        wheel.Manager!.Definitions.Rewards[id] ?? throw new InvalidOperationException($"Reward {id} does not exist.");
}

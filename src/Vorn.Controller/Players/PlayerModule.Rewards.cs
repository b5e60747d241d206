using Common.Logging;
using Common.Utility;
using static Vorn.Model.RewardDefinition;

namespace Vorn.Controller;

public sealed partial class PlayerModule
{
    /// <summary>Rewards can lead to each other; somewhere the drawing has to end.</summary>
    private const int MaxDraws = 100;

    private void Reward(PlayerRewardsNotification request)
    {
        ArgumentNullException.ThrowIfNull(request.RewardDefinitions, "rewardDefinitions");
        var granted = new List<RewardStruct>();
        foreach (var reward in request.RewardDefinitions)
        {
            if (!reward.FulfilsAllRequirements(World))
                continue;

            try
            {
                Reward(reward, request, granted);
            }
            catch (Exception failure) when (!request.StopsAtFailure)
            {
                Log.Error("Player", "{0} can't be granted: {1}", reward, failure);
            }
        }

        if (request is { DoNotNotify: false, ParentItem: not null } && request.RewardType != RewardType.Upfront)
            PlayerProxy.WasRewarded(granted, request.ParentItem);
        Finish(ProgressScoreWeight.Low, request.Silent);
    }

    private void Reward(RewardDefinition reward, PlayerRewardsNotification request, List<RewardStruct> granted)
    {
        bool isLoan = request.RewardType == RewardType.Loan;
        if (isLoan && !CanBookLoans(reward.Id))
            return;

        foreach (var drawn in Draw(reward, isLoan))
        {
            long amount = Math.Max(drawn.GetTotalAmount(request.Factor), drawn.GainMinimumAmount);
            if (!Grant(drawn, amount, request))
                continue;
            if (!drawn.IsInternal)
                granted.Add(new(drawn.GainDefinition!, amount));
        }
    }

    private bool Grant(RewardDefinition reward, long amount, PlayerRewardsNotification request)
    {
        if (request.RewardType == RewardType.Loan)
        {
            BookLoans(BookLoan(reward, amount, ParentOf(request)));
            return true;
        }

        if (reward.GainDefinition is not { } gain)
            return false;

        if (request.RewardType == RewardType.Upfront)
            PromiseReward(reward, amount, ParentOf(request));
        else if (amount > 0)
            Book(gain.Id, amount);
        return amount > 0;
    }

    private static RootItem ParentOf(PlayerRewardsNotification request) => request.ParentItem
        ?? throw new ArgumentException($"A reward of type {request.RewardType} needs a parent item.");

    private void PromiseReward(RewardDefinition reward, long amount, RootItem parent)
    {
        var promise = PlayerProxy.Create<RewardItem>(reward)!;
        promise.GainedAmount = amount;
        promise.GainUpfrontDefinitionId = reward.GainDefinitionId;
        promise.RewardSourceItemId = parent.Id;
        promise.RewardType = RewardType.Upfront;
    }

    /// <summary>The reward, one that is drawn among those below it, and so on.</summary>
    private List<RewardDefinition> Draw(RewardDefinition reward, bool isLoan)
    {
        var drawn = new List<RewardDefinition>();
        for (var current = reward; current is not null && drawn.Count < MaxDraws; current = DrawBelow(current, isLoan))
            drawn.Add(current);
        return drawn;
    }

    private RewardDefinition? DrawBelow(RewardDefinition reward, bool isLoan)
    {
        if (reward.SubRewards.Count == 0 || reward.SubRewardsChance?.Chance < RandomHelper.GetRandomDouble() * 100)
            return null;

        var candidates = reward.SubRewards
            .Where(pair => pair.Key.FulfilsAllRequirements(World) && (!isLoan || CanBookLoans(pair.Key.Id)))
            .ToList();
        return RandomHelper.GetWeightedEntry(candidates);
    }

    private void DismissRewards(PlayerDismissRewardsNotification request)
    {
        DebitRecords(GetRewardsOf(request.ParentItem), silent: !request.DoNotNotify);
        Finish(ProgressScoreWeight.Low, request.Silent);
    }

    /// <summary>Records of loans go with the rest: what was lent then stays with the player.</summary>
    private void RewardUpfront(PlayerRewardUpfrontNotification request)
    {
        var records = GetRewardsOf(request.ParentItem);
        if (records.Count == 0)
            return;

        var granted = new List<RewardStruct>();
        foreach (var record in records)
        {
            uint gainId = record.GainUpfrontDefinitionId;
            if (Book(gainId, record.GainedAmount).Count > 0 && !record.Definition.IsInternal)
                granted.Add(new(World.Definitions.Roots[gainId]!, record.GainedAmount));
        }

        if (request.Notify)
            PlayerProxy.WasRewarded(granted, request.ParentItem);
        DebitRecords(records, silent: false);
    }

    private List<RewardItem> GetRewardsOf(RootItem parent) =>
        [.. parent.GetLoanRewards().Where(record => World.Roots.Exists(record.Id))];

    private void DebitRecords(List<RewardItem> records, bool silent)
    {
        if (records.Count > 0)
            Execute(new PlayerDebitListNotification { ItemIds = [.. records.Select(record => record.Id)], Silent = silent });
    }
}

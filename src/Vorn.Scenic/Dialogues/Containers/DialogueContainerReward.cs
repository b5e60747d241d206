/*
 * Puts one gain into the placeholders and symbols of a dialogue. The overloads all end in the one
 * that takes a definition and an amount. SetReward belongs before Load, which at once reports the
 * data as ready.
 */
using static Vorn.Model.RewardDefinition;

namespace Vorn.Scenic;

/// <summary>Shows something that is gained: its symbol, "name" and "amount".</summary>
public sealed class DialogueContainerReward : DialogueBase
{
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    public void SetReward(RootDefinition? gainDefinition, long gainAmount)
    {
        // Without a definition, whatever was shown before stays.
        if (gainDefinition == null)
            return;

        I18nPlaceholders.AddName(gainDefinition, gainAmount);
        I18nPlaceholders["amount"] = gainAmount;
        ShowDefinition(gainDefinition);
    }

    /// <summary>
    /// The share scales the count before the reward works out its total: 4 at 0.5 asks for 2.
    /// </summary>
    public void SetReward(RewardDefinition? rewardDefinition, int count, float share) =>
        SetReward(rewardDefinition?.GainDefinition, rewardDefinition?.GetTotalAmount(count * share) ?? 0);

    public void SetReward(RewardStruct? reward) => SetReward(reward?.Definition, reward?.TotalAmount ?? 0);
}

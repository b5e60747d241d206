namespace Tormelin;

/// <summary>One reward of a level: "amount", and "icon" for a picture within a text.</summary>
public sealed class DialogueRewardCurrencyContainer : DialogueStoryBase
{
    private RootDefinition? gain;

    public void SetItem(RewardDefinition reward)
    {
        gain = reward.GainDefinition;
        I18nPlaceholders["amount"] = reward.GainAmount;
        if (gain == null)
            return;

        I18nPlaceholders["icon"] = ScenicUIHelper.GetIconString(gain.Asset);
        I18nPlaceholders.AddName(gain, reward.GainAmount, "thing");
    }

    protected override void Prepare() => QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(gain));
}

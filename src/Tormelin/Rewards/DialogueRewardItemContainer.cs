namespace Tormelin;

/// <summary>One reward or one new thing. "name" is the amount of a reward, or the name of the thing; an upgrade has a "level".</summary>
public sealed class DialogueRewardItemContainer : DialogueStoryBase
{
    private RootDefinition? shown;

    public void SetAmount(RewardDefinition reward)
    {
        shown = reward.GainDefinition;
        I18nPlaceholders["name"] = reward.GainAmount;
        if (shown != null)
            I18nPlaceholders.AddName(shown, reward.GainAmount, "thing");
    }

    public void SetText(RootDefinition definition)
    {
        shown = definition;
        if (definition is OfferDefinition offer)
            I18nPlaceholders["name"] = ScenicUIHelper.GetOfferLocalizationTag(offer).ToI18nPlaceholder();
        else
            I18nPlaceholders.AddName(definition);
        if (definition is TileObjectDefinition { BuildingLevel: > 1 } upgrade)
            I18nPlaceholders["level"] = upgrade.BuildingLevel;
    }

    protected override void Prepare() => QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(shown));
}

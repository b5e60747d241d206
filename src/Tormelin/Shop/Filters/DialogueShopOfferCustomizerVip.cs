namespace Tormelin;

/// <summary>Marks things for which the player has the level and only lacks a villager's errand.</summary>
public sealed class DialogueShopOfferCustomizerVip : DialogueShopOfferCustomizerBase
{
    public string NoRequiredNpcQuestTag = "";

    protected override string? GetTag(OfferItem offer, ItemManager itemManager) =>
        offer.State == OfferState.NoOfferedRequirements && offer.Definition.NeedsNpcQuest()
        && offer.Definition.OfferedDefinition!.FulfilsAllRequirements(itemManager, Family.RequirementProgression)
            ? NoRequiredNpcQuestTag
            : null;
}

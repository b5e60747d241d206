namespace Tormelin;

/// <summary>The window of any offer that is no tile object. "extras" lists what comes with it, if anything does.</summary>
public sealed class DialogueShopOfferDefault : DialogueShopOfferBase
{
    protected override void Prepare(OfferItem offer)
    {
        var extras = offer.Definition.OfferExecutedRewards.GetPublic(Facade.ItemManager)
            .Where(reward => reward.GainDefinition is ResourceDefinition)
            .Select(reward => $"{ScenicUIHelper.GetIconString(reward.GainDefinition!.Asset)}\u00A0{reward.GainAmount}").ToList();
        if (extras.Count > 0)
            I18nPlaceholders["extras"] = string.Join("  ", extras);
    }
}

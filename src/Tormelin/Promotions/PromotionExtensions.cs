using System.Globalization;

namespace Tormelin;

/// <summary>What several promotions need.</summary>
internal static class PromotionExtensions
{
    /// <summary>Whether the player has as many of these marks as there can be.</summary>
    public static bool IsTaken(this ArtifactDefinition mark, ItemManager world) =>
        world.Artifacts.GetEntriesByDefinition(mark, includeArchive: false).Length >= mark.Limit;

    public static bool Executes(this IViewNotification notification, OfferDefinition? offer) =>
        notification is OfferExecutedNotification executed && executed.OfferItem.Definition == offer;

    /// <summary>Opens the offer's shelf and points at it.</summary>
    public static void ShowInShop(this IScenicModuleMediator mediator, OfferDefinition offer) => mediator.Facade.View.SendNotification(
        new ScenicShopEventNotification
        {
            Event = ViewEventAction.SelectCategory,
            ShopDefinition = offer.OfferOwnerDefinitions.FirstOrDefault() as InherenceDefinition,
            ObjectParameters = [offer.OfferCategoryDefinitions.FirstOrDefault(), new[] { offer }],
        });

    /// <summary>A tick that is missing or unreadable counts as the earliest of all.</summary>
    public static long ReadTick(string key) =>
        long.TryParse(Preferences.Get(key), CultureInfo.InvariantCulture, out long tick) ? tick : long.MinValue;

    public static void StoreTick(string key, long tick)
    {
        Preferences.Set(key, tick.ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
    }
}

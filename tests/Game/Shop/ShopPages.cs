/*
 * Lists the shop's windows as named pages, each with the steps that bring it up, and lends those
 * steps to the shop tests. Send is the one way in: OpenShelf and the pages made by Of end in a
 * ScenicShopEventNotification for "shop_market". In a page name, text after "-" marks a variant of
 * the same window, while "_" belongs to the name of a different window. Pages that depend on the
 * day or date carry their own Setup.
 */
namespace Tormelin.Tests;

internal sealed class ShopPages : IPages
{
    public const string Overview = "popup_shop_market_overview", Shelf = "popup_shop_market_category", Tabs = Shelf + "_multi";
    public const string Offer = "popup_shop_market_offer";

    public IEnumerable<Page> Pages =>
    [
        new(Overview, game => Send(game, ViewEventAction.SelectOverview)),
        new(Shelf, game => OpenShelf(game, "homes", "buy cottage01")),
        new(Shelf + "-supplies", game => OpenShelf(game, "supplies")),
        new(Shelf + "-decorations", game => OpenShelf(game, "ornaments")) { Setup = new() { Day = 10 } },
        new(Shelf + "-empty", game => OpenShelf(game, "deeds")),
        new(Shelf + "-deeds", game => OpenShelf(game, "deeds")) { Setup = new() { Day = 10 } },
        new(Tabs, game => OpenShelf(game, "farming")) { Setup = new() { Day = 3 } },
        Of("", "buy cottage01"),
        Of("-plenty", "buy cottage01") with { Setup = new() { Day = 10 } },
        Of("-locked", "buy smithy01"),
        Of("_patch", "buy patch01"),
        Of("_vip_unavailable", "buy cake01"),
        Of("_merchant_guild_unavailable", "buy merchant_house01"),
        Of("_halloween_statue_unavailable", "buy lantern_arch01") with { Setup = new() { Date = new(2026, 10, 25, 12, 0, 0, default) } },
        Of("_resource", "timber_cart"),
        Of("_resource03", "gundo_stone"),
        Of("_auto_repair", "repair_kit_five"),
        Of("_pearls", "pearl_pouch"),
        Of("_certificate_real", "golden_deed1"),
        Of("_certificate_fake", "potato_deed1"),
        Of("_present", "welcome_basket"),
    ];

    public static void Send(HeadlessGame game, ViewEventAction action, params object[] parameters) => game.Send(
        new ScenicShopEventNotification
        {
            ShopDefinition = game.Definition<InherenceDefinition>("shop_market"),
            Event = action,
            ObjectParameters = parameters,
        });

    /// <summary>
    /// The marked offers travel as one array in the second parameter, so an unmarked shelf sends an
    /// empty array there. For "supplies" the level is raised first, as that shelf is closed to a
    /// new player.
    /// </summary>
    public static void OpenShelf(HeadlessGame game, string category, params string[] marked)
    {
        if (category == "supplies")
            UnlockSupplies(game);
        Send(game, ViewEventAction.SelectCategory, game.Definition<CategoryDefinition>(category),
            marked.Select(game.Definition<OfferDefinition>).ToArray());
    }

    /// <summary>
    /// Raises the level to 3 and never lowers it: level 1 becomes 3, level 5 stays 5.
    /// </summary>
    public static void UnlockSupplies(HeadlessGame game) => game.SetStock("level", Math.Max(3, game.Stock("level")));

    private static Page Of(string kind, string offer) =>
        new(Offer + kind, game => Send(game, ViewEventAction.SelectItem, game.Offer(offer)));
}

namespace Tormelin.Tests;

internal sealed class PromptPages : IPages
{
    private const string Wish = "wish timber merry";

    public IEnumerable<Page> Pages =>
    [
        new("popup_prompt_exit_game", game => game.Press(Keys.Escape)),
        new("popup_prompt_error_default", game => game.Send(new ScenicAlertAndShutdownNotification())),
        new("popup_prompt_generic_alert_default", game => OptionsPages.Redeem(game)),
        new("popup_prompt_generic_apply_cancel_no_icon", game => OptionsPages.Open(game, "reset")),
        new("popup_prompt_generic_cancel_no_icon", game => game.Window("hud_base").Click("save")),
        new("popup_prompt_generic_cancel_no_icon-restored", game => game.Send(new ProgressRestoredNotification())),
        new("popup_prompt_inventory_insert", game => game.Send(
            new ScenicTileObjectOptionOpenNotification { Action = ViewEventAction.Inventory, Item = game.Building("farm01") })),
        new("popup_prompt_destructing", game => game.Tap(game.World.TileObjects.GetSnapshot().First(item =>
            item.Definition.Name == "tree01" && item.IsPartlyInsideOwningPlayfieldZones(game.World.Playfields.First!)))),
        new("popup_prompt_purchase", game => AskForLand(game, deeds: 1)),
        new("popup_prompt_deficiency_certificate", game => AskForLand(game, deeds: 0)),
        new("popup_prompt_deficiency-shop", game => BuyWithout(game, "buy cottage01", "coins")),
        new("popup_prompt_deficiency_workforce", game => BuyWithout(game, "buy bakery01", "hands")),

        // These take long to reach, or today's content does not lead to them. They get no values that their callers do not give.
        Prompt("popup_prompt_coming_soon", game =>
            new ScenicPromptSimpleViewComponent(game.Facade, "popup_prompt_coming_soon", "Icons/error")),
        Question("popup_prompt_citizen_task", Wish, "Icons/citizen_score_happy"),
        Lack("popup_prompt_citizen_task_error", Wish, "timber", "Icons/citizen_score_sad"),
        Lack("popup_prompt_deficiency", "build castle01/3", "timber", "Icons/deficiency_default"),
        Lack("popup_prompt_deficiency_default", "buy cottage01", "coins", "Icons/deficiency_default"),
        Lack("popup_prompt_deficiency_gems", "build castle01/6", "green_glass", "Icons/deficiency_gems"),
        Lack("popup_prompt_deficiency_marketlicense", "buy bakery01", "coins", "Icons/deficiency_marketlicense"),
        Lack("popup_prompt_deficiency_workforce_goblin", "build moss_hall", "coins", "Icons/deficiency_workforce_goblin"),
        Lack("popup_prompt_limit_exceeded", "buy cottage01", "coins", "Icons/limit_exceeded"),
    ];

    private static void AskForLand(HeadlessGame game, int deeds)
    {
        game.SetStock("level", 3);
        game.Give("deed", deeds);
        game.Run(0.1);
        game.CloseWindows();
        PlacingPages.TapMeadow(game);
    }

    private static void BuyWithout(HeadlessGame game, string offer, string lacking)
    {
        game.SetStock(lacking, 0);
        ShopPages.Send(game, ViewEventAction.SelectItem, game.Offer(offer));
        game.Window(ShopPages.Offer).Click("buy");
    }

    private static Page Question(string window, string offer, string icon) => Prompt(window, game =>
        new ScenicPromptOfferItemViewComponent(game.Facade, window, game.Offer(offer), icon, owner: game.Building("farm01")));

    private static Page Lack(string window, string offer, string lacking, string icon) => Prompt(window, game =>
    {
        game.SetStock(lacking, 0);
        return new ScenicPromptChargeDeficienciesViewComponent(game.Facade, window, icon, game.Offer(offer));
    });

    private static Page Prompt(string window, Func<HeadlessGame, ScenicPromptViewComponentBase> make) =>
        new(window, game => game.Send(new ScenicOpenPromptNotification(make(game))));
}

namespace Tormelin.Tests;

internal sealed class PromptPages : IPages
{
    private const string Wish = "wish timber merry";

    public IEnumerable<Page> Pages =>
    [
        new("popup_prompt_exit_game", game => game.Press(Keys.Escape)),
        Notice("popup_prompt_coming_soon", "Icons/error"),
        Notice("popup_prompt_error_default", "Icons/error"),
        Notice("popup_prompt_generic_alert_default", "Icons/griffin"),
        Notice("popup_prompt_generic_apply_cancel_no_icon"),
        Notice("popup_prompt_generic_cancel_no_icon"),
        Notice("popup_prompt_inventory_insert", "Icons/inventory_insert"),
        Question("popup_prompt_citizen_task", Wish, "Icons/citizen_score_happy"),
        Question("popup_prompt_destructing", "tear down for 10 coins", "Icons/destruct"),
        Question("popup_prompt_purchase", "buy dawn_meadow", "Icons/purchase_zone"),
        Lack("popup_prompt_citizen_task_error", Wish, "timber", "Icons/citizen_score_sad"),
        Lack("popup_prompt_deficiency", "build castle01/3", "timber", "Icons/deficiency_default"),
        Lack("popup_prompt_deficiency_certificate", "buy dawn_meadow", "coins", "Icons/deficiency_certificate"),
        Lack("popup_prompt_deficiency_default", "buy cottage01", "coins", "Icons/deficiency_default"),
        Lack("popup_prompt_deficiency_gems", "buy giants_picnic", "gems", "Icons/deficiency_gems"),
        Lack("popup_prompt_deficiency_marketlicense", "buy bakery01", "coins", "Icons/deficiency_marketlicense"),
        Lack("popup_prompt_deficiency_workforce", "buy bakery01", "hands", "Icons/deficiency_workforce"),
        Lack("popup_prompt_deficiency_workforce_goblin", "build moss_hall", "coins", "Icons/deficiency_workforce_goblin"),
        Lack("popup_prompt_limit_exceeded", "buy cottage01", "coins", "Icons/limit_exceeded"),
    ];

    private static Page Notice(string window, string icon = "") => Prompt(window, game =>
    {
        var texts = game.Game.I18nManager;
        return new ScenicPromptSimpleViewComponent(game.Facade, window, icon, new()
        {
            { "title", texts.GetText("prompt_exit_title") },
            { "message", texts.GetText("prompt_exit_message") },
            { "button", texts.GetText("ui_button_close") },
            { "button_apply", texts.GetText("ui_button_apply") },
            { "button_cancel", texts.GetText("ui_button_cancel") },
            { "name", texts.GetText(game.Definition<TileObjectDefinition>("bakery01").LocalizationTag) },
        });
    });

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

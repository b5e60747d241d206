namespace Tormelin.Tests;

internal sealed class OptionsPages : IPages
{
    public const string Options = "popup_setting_game", Reader = "popup_page_reader", Busy = "popup_system_busy";
    public const string Newspaper = "popup_newspaper";

    public IEnumerable<Page> Pages =>
    [
        new(Options, game => Open(game)),
        new(Options + "-support", game => Open(game, "support")),
        new(Options + "-code", game => Open(game, "support", "enter")),
        new(Options + "-refused", game => Open(game, "support", "enter", "send")),
        new(Options + "-imprint", game => Open(game, "imprint")),
        new(Options + "-backup", game => Open(game).Get<DialogueSetting>("").DisplayBackupOptions()),
        new(Reader, game => Open(game, "help")),
        new(Reader + "-privacy", game => Open(game, "privacy")),
        new(Newspaper, game =>
            game.Send(new ScenicWebViewOpenAddressNotification { Url = $"pages/{game.Facade.I18nManager.Language}/news" })),
        new(Busy, game => game.Send(new ProgressRestoreStatusChangedNotification { RestoreStatus = ProgressStatus.Pending })),
    ];

    public static WindowPart Open(HeadlessGame game, params string[] clicks)
    {
        game.Send(new ScenicOpenPopupSettingNotification { Asset = Options });
        var window = game.Window(Options);
        foreach (string button in clicks)
            window.Click(button);
        return window;
    }

    public static WindowPart Redeem(HeadlessGame game)
    {
        var window = Open(game, "support", "enter");
        window.Type("field", "ownspoon");
        window.Click("send");
        return window;
    }
}

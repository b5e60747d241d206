namespace Tormelin.Tests;

/// <remarks>The service inside the game takes uploads and gives codes as a host does, so the pages need none.</remarks>
internal sealed class AccountPages : IPages
{
    public const string Backup = "popup_backup_upload", Migration = "popup_migration", Neighbours = "popup_social_friendslist",
        Update = "popup_prompt_version_deprecated";

    public const string StorePage = "https://store.example/tormelin", WithStore = $"[application]\nmarketpage = \"{StorePage}\"\n";

    public IEnumerable<Page> Pages =>
    [
        new(Backup, game => OpenBackup(game)),
        new(Backup + "-pending", game => ShowStatus(game, OpenBackup(game), ProgressStatus.Pending)),
        new(Backup + "-failed", game => ShowStatus(game, OpenBackup(game), ProgressStatus.Failed)),
        new(Backup + "-code", game => ShowStatus(game, OpenBackup(game), ProgressStatus.Completed)),
        new(Migration, game => Announce(game, -1)),
        new(Migration + "-pending", game =>
        {
            Announce(game, -1);
            ShowStatus(game, game.Window(Migration), ProgressStatus.Pending);
        }),
        new(Migration + "-finished", game =>
        {
            Announce(game, -1);
            game.Window(Migration).Click("ask");
            game.RunUntil(() => game.Window(Migration).Has("upload_page"), seconds: 1);
            ShowStatus(game, game.Window(Migration), ProgressStatus.Completed);
        }) { Setup = new() { Configuration = WithStore } },
        new(Update, game => Announce(game, int.MaxValue)) { Setup = new() { Configuration = WithStore } },
        new(Neighbours + "-unconnected", game => OptionsPages.Open(game, "neighbours")),
        new(Neighbours, game => Connect(game)),
    ];

    public static WindowPart OpenBackup(HeadlessGame game, string parameter = "OpenBackupUploadWithCode")
    {
        game.Send(new ScenicDefaultCustomEventNotification { Event = ViewEventAction.Open, Parameter = parameter });
        return game.Window(Backup);
    }

    public static void Announce(HeadlessGame game, int version, RemoteResult result = RemoteResult.OK) =>
        game.Send(new RemoteSessionRequestedNotification { Result = result, Session = new() { CurrentVersionCode = version } });

    public static WindowPart Connect(HeadlessGame game)
    {
        OptionsPages.Open(game, "neighbours");
        game.Window(Neighbours).Click("connect");
        game.Run(1);
        return game.Window(Neighbours);
    }

    public static void ShowStatus(HeadlessGame game, WindowPart window, ProgressStatus status, ProgressSource from = ProgressSource.Remote)
    {
        Assert.That(window.IsShown);
        game.Send(new ProgressSaveStatusChangedNotification { Source = from, SaveStatus = status });
        game.Run(0.4);
    }
}

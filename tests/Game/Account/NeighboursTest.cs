using static Tormelin.Tests.AccountPages;

namespace Tormelin.Tests;

public sealed class NeighboursTest
{
    [Test]
    public void SevenNeighboursAnswerAndStayConnected()
    {
        using var game = HeadlessGame.Start();
        var rows = Connect(game)["grid"].Rows;
        Assert.That(rows.Select(row => row.Text("level")), Is.EqualTo(["24", "21", "17", "13", "9", "6", "4"]));
        Assert.That(rows[0].Text("name").Trim(), Is.EqualTo("Captain Ondina"));
        Assert.That(rows.Select(row => row.Get<UIAdvancedTexture>("face")).Select(face => (face.Texture, face.Part)), Is.Unique);
        rows[6].ScrollTo();
        game.Press(Keys.Escape);
        Assert.That((game.IsOpen(Neighbours), game.IsOpen(OptionsPages.Options)), Is.EqualTo((false, true)));

        game.Restart();
        OptionsPages.Open(game, "neighbours");
        var window = game.Window(Neighbours);
        Assert.That((window["grid"].Rows.Count, window.Has("empty"), window.Has("waiting")), Is.EqualTo((7, false, false)));
    }

    [Test]
    public void DoublesAreDroppedAndAStrangerKeepsHisRow()
    {
        using var game = HeadlessGame.Start();
        var window = Connect(game);
        game.Send(new RemoteFriendListRequestedNotification
        {
            Friends = [Friend("stranger", 5), Friend("merchant_pip", 12), Friend("merchant_olga", 12), Friend("merchant_olga", 3)],
        });
        game.Run(0.5);
        string Name(string tag) => game.Game.I18nManager.GetText(tag);
        Assert.That(
            game.Window(Neighbours)["grid"].Rows.Select(row => $"{row.Text("name").Trim()} {row.Text("level")}"),
            Is.EqualTo([$"{Name("merchant_olga")} 12", $"{Name("merchant_pip")} 12", "stranger 5"]));

        game.Send(new RemoteFriendListRequestedNotification { Result = RemoteResult.Error });
        game.Run(0.1);
        Assert.That((window["grid"].Rows.Count, window.Has("nobody")), Is.EqualTo((0, true)));

        static FriendAsset Friend(string id, long level) => new() { Network = SocialNetwork.Facebook, NetworkId = id, Level = level };
    }

    [Test]
    public void WhoInvitesAFriendCanPasteTheInvitation()
    {
        using var game = HeadlessGame.Start();
        OptionsPages.Open(game, "neighbours");
        game.Window(Neighbours).Click("invite");
        game.Run(0.5);
        Assert.That(game.Backend.Clipboard, Does.StartWith("A castle, slightly damp – I look after a castle in Tormelin."));
    }

    [Test]
    public void ThePlayerCanLeaveTheNeighboursAndReturn()
    {
        using var game = HeadlessGame.Start();
        var window = Connect(game);
        window.Click("leave");
        game.Run(0.5);
        Assert.That((window["grid"].Rows.Count, window.Has("leave"), window.Has("connect")), Is.EqualTo((0, false, true)));
        game.Restart();
        Assert.That(Connect(game)["grid"].Rows, Has.Count.EqualTo(7));
    }

    [Test]
    public void ALoginThatNeverAnswersLocksNothingAndIsNotRepeated()
    {
        using var game = HeadlessGame.Start();
        var logins = game.Intercept<SocialLoginNotification>();
        Connect(game).Click("close");
        game.Window(OptionsPages.Options).Click("neighbours");
        var window = game.Window(Neighbours);
        Assert.That((window.Has("waiting"), window.Has("connect"), logins.Count), Is.EqualTo((true, false, 1)));
        game.Send(new RemoteAccountConnectedNotification { Result = RemoteResult.Error });
        game.Run(0.1);
        Assert.That((window.Has("waiting"), window.Has("connect")), Is.EqualTo((false, true)));
    }
}

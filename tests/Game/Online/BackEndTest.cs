using Common.Logging;

namespace Tormelin.Tests;

/// <summary>What every player has of the back end, with the service inside the game.</summary>
public sealed class BackEndTest
{
    [Test]
    public void TheFirstStartMakesAnAccountThatStaysAndIsInNoLog()
    {
        using var game = HeadlessGame.Start();
        string account = game.AccountId;
        var session = game.Request<RemoteSessionRequestedNotification>(new RemoteSessionRequestNotification { SessionData = new() });
        Assert.That((account.Length, session.Result), Is.EqualTo((32, RemoteResult.OK)));
        game.Backend.Suspended = true;
        game.Run(0.1);
        game.Backend.Suspended = false;
        game.Run(0.1);
        game.Execute(new ScenicViewShutdownInvokeNotification());
        game.RunUntil(() => game.Ended);
        game.Quit();
        Assert.That(game.Log(), Does.Match(@"(?s)Loaded\(\d+\)\..*Pause\(\d+\)\..*Resume\(\d+\)\..*Shutdown\(\d+\)\."));
        Assert.That(game.Log(), Does.Not.Contain(account));

        game.Restart();
        Assert.That((game.AccountId, game.Setting(Setting.ContactId)), Is.EqualTo((account, session.Session!.ContactId)));
    }

    [Test]
    public void WhatNeedsAnotherPlaceIsNotOffered()
    {
        using var game = HeadlessGame.Start();
        var config = game.Game.Config;
        Assert.That(config.Plugins.Larkspill.Enabled || config.Online.Analytics.TrackPolls, Is.False);
        Assert.That(game.Game.Brick<Initializer>().CloudRegisterRequest, Is.Null);
    }

    [Test]
    public void FestiveDaysAreThereAtEveryStartAndArriveDuringPlay()
    {
        using var game = HeadlessGame.Start(new GameSetup { Date = new(2026, 5, 31, 23, 58, 0, TimeSpan.Zero) });
        game.Restart();
        Assert.That((Count("cinema_open"), Count("summer_lawn")), Is.EqualTo((1, 0)));

        game.Step(300);
        game.Run(0.1);
        Assert.That(Count("summer_lawn"), Is.EqualTo(1));
        game.Restart();
        Assert.That((Count("cinema_open"), Count("summer_lawn")), Is.EqualTo((1, 1)));

        int Count(string name) =>
            game.World.Roots.GetEntriesByDefinition(game.Definition<RootDefinition>(name).Id, includeArchive: false).Length;
    }

    [Test]
    public void ASupportCodePaysOnce()
    {
        using var game = HeadlessGame.Start();
        var (coins, gems) = (game.Stock("coins"), game.Stock("gems"));
        Assert.That((Redeem("ownspoo"), Redeem("nosuchcode"), Redeem("ownspoon")), Is.EqualTo((false, false, true)));
        Assert.That(Redeem("OWNSPOON"), Is.False);
        game.Restart();
        Assert.That(Redeem("OWNSPOON"), Is.False);
        Assert.That((game.Stock("coins"), game.Stock("gems")), Is.EqualTo((coins + 200, gems + 2)));

        bool Redeem(string code) => RemoteResult.OK ==
            game.Request<RemoteSupportRequestedNotification>(new RemoteSupportCodeRequestNotification { Code = code }).Result;
    }

    [Test]
    public void TheNeighboursComeWithNamesAndPortraits()
    {
        using var game = HeadlessGame.Start();
        var login = game.Request<RemoteAccountConnectedNotification>(new SocialLoginNotification { Network = SocialNetwork.Facebook });
        Assert.That((login.Result, game.Setting(Setting.SocialFacebookConnected)), Is.EqualTo((RemoteResult.AccountConnected, "True")));

        var friends = game.Request<RemoteFriendListRequestedNotification>(new RemoteFriendListRequestNotification { Limit = 20 }).Friends!;
        List<ISocialProfile?> profiles = [];
        foreach (string id in friends.Select(friend => friend.NetworkId!).Append("../merchant_pip"))
        {
            game.Execute(new SocialRequestProfileSingleNotification
            {
                Network = SocialNetwork.Facebook,
                NetworkId = id,
                PictureDimension = new(64, 64),
                Callback = (_, profile) => profiles.Add(profile),
            });
        }

        game.RunUntil(() => profiles.Count == 8);
        Assert.That((profiles[0]!.FirstName, friends[0].Level), Is.EqualTo(("Captain Ondina", 24)));
        Assert.That(profiles[..7].Select(profile => profile!.Picture), Is.All.InstanceOf<Texture>());
        Assert.That(profiles[7], Is.Null);

        var logout = game.Request<RemoteAccountConnectedNotification>(
            new RemoteAccountConnectRequestNotification { Network = SocialNetwork.Facebook, Action = "disconnect" });
        Assert.That(logout.Result, Is.EqualTo(RemoteResult.AccountDisconnected));
        Assert.That(game.Setting(Setting.SocialFacebookConnected), Is.EqualTo("False"));
    }

    [Test]
    public void RecordsGoOutByPathAndAFailingPathStopsNoOther()
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup());
        host.Fail("/meters");
        var batches = game.Listen<RemoteDataFiredNotification>();
        IRequestData[] records =
            [new AnalyticsMeterData(), new AnalyticsEventData { Event = "ä" }, new AnalyticsEventData(), new AnalyticsEventData()];
        foreach (var record in records)
            game.Execute(new RemoteEnqueueRequestNotification { RequestData = record });

        game.RunUntil(() => host.Records("/events/create").Count == 3 && batches.Count >= 2, seconds: 0);
        Assert.That(batches[..2].Select(batch => batch.Result), Is.EqualTo([RemoteResult.Error, RemoteResult.OK]));
        Assert.That(host.Records("/events/create").Select(record => (string?)record["evt"]), Is.EqualTo(["ä", null, null]));
        Assert.That(host.Records("/meters/update")[0].ToJsonString(), Is.EqualTo("""{"met":null,"a":0}"""));
        Assert.That(host.Envelopes("/account/create")[0].ToJsonString(),
            Does.Match("""^\{"i":1,"t":\d+,"aid":null,.*"data":\[\{\}\]\}$"""));
    }

    [Test]
    public void WarningsAreReportedButNotThoseOfTheReporting()
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup("analytics.trackdefects = yes"));
        game.ExpectedErrors = [];
        host.Fail("/promos", System.Net.HttpStatusCode.OK, "[{\"tid\":");
        game.Execute(new RemotePromoRequestNotification());
        game.RunUntil(() => game.ExpectedErrors.Count > 0, seconds: 0);
        game.Execute(new ProgressSaveNotification()); // the first autosave may still be on its way
        Log.Severe("Castle", "The tower leans.");
        Log.Severe("Castle", "It still does.");

        game.RunUntil(() => host.Records("/supports/progress").Count > 0 && host.Records("/defects/create").Count > 1, seconds: 0);
        Assert.That(host.Records("/defects/create").Select(defect => $"{defect["sec"]}: {defect["msg"]}"),
            Is.EqualTo(["Castle: The tower leans.", "Castle: It still does."]));
        var sent = new MemoryStream(Convert.FromBase64String((string)host.Records("/supports/progress").Single()["f"]!));
        using var first = new MemoryStream();
        new System.IO.Compression.ZipArchive(sent).GetEntry("000.ppf")!.Open().CopyTo(first);
        var save = SignaturePacker.Unpack(new ProgressConfig(0), first.ToArray(), fetchOnly: false)[0];
        Assert.That((save.IsValidHash(), save.Preferences.Count), Is.EqualTo((true, 0)), "whole, and without the account");
    }

    [Test]
    public void WhatThePlatformReportsIsLoggedOnceAndItsChatterNever()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        foreach (var kind in Enum.GetValues<LogType>().SelectMany(kind => new[] { kind, kind }))
            Application.Report($"<{kind} {{0}}>", "at the well", kind);
        game.Run(0.1);

        Assert.That(game.ExpectedErrors, Has.Count.EqualTo(3));
        foreach (var (error, kind) in game.ExpectedErrors.Zip([LogType.Error, LogType.Warning, LogType.Exception]))
            Assert.That(error, Does.Contain($"<{kind} {{0}}>\nat the well"));
    }

    [TestCase(500, "{\"cid\":\"X\"}")]
    [TestCase(200, "<html>")]
    [TestCase(200, "")]
    public void AnErrorOrRubbishIsNoAnswer(int status, string body)
    {
        using var host = new TestHost();
        using var game = HeadlessGame.Start(host.Setup());
        game.ExpectedErrors = [];
        host.Fail("/", (System.Net.HttpStatusCode)status, body);
        RemoteResult[] results =
        [
            game.Request<RemoteSessionRequestedNotification>(new RemoteSessionRequestNotification { SessionData = new() }).Result,
            game.Request<RemoteFriendListRequestedNotification>(new RemoteFriendListRequestNotification()).Result,
            game.Request<RemoteSupportRequestedNotification>(new RemoteSupportCodeRequestNotification { Code = "OWNSPOON" }).Result,
            game.Request<RemoteAccountConnectedNotification>(new SocialLoginNotification { Network = SocialNetwork.Facebook }).Result,
            game.AskForCode().Result,
        ];
        Assert.That(results, Is.All.GreaterThanOrEqualTo(RemoteResult.Error));
        if (body == "<html>")
            Assert.That(game.ExpectedErrors, Has.One.Contains("RequestSessionCallback").And.None.Contains(body));
    }
}

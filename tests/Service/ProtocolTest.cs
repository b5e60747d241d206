using System.Globalization;

namespace Tormelin.Service;

/// <summary>Every case runs inside the game, and against the hosted service with each of the two transports.</summary>
[TestFixture("inside")]
[TestFixture("socket")]
[TestFixture("platform")]
internal sealed class ProtocolTest(string way) : ServiceFixture
{
    private Func<Player> newPlayer = null!;
    private Player anna = null!, ben = null!;

    private static IEnumerable<TestCaseData> BadRequests()
    {
        static TestCaseData Case(string name, int status, Func<Player, Player.Reply> send) =>
            new TestCaseData(send, status).SetArgDisplayNames(name);
        static Player With(Player player, string header, string value)
        {
            player.Headers[header] = value;
            return player;
        }

        static Player As(Player player, string? account)
        {
            player.Account = account;
            return player;
        }

        static Player.Reply Raw(Player player, object body) => player.Send(HttpMethod.POST, "/events/create", body);
        static Player.Reply Upload(Player player, string members) => player.Put("/binary/progress", $"{{{members}}}", Smaller);
        string digest = $"'md5':'{Player.Md5(Smaller)}'";

        yield return Case("wrong key", 403, p => With(p, "X-Application-Publickey", "other").Backup(Smaller));
        yield return Case("wrong version", 400, p => With(p, "X-Application-Apiversion", "2.0").Backup(Smaller));
        yield return Case("wrong check sum", 400, p => Raw(p, p.Envelope().Replace("run", "ran", StringComparison.Ordinal)));
        yield return Case("wrong digest", 400, p => Upload(p, $"'frg':'Full','md5':'{Player.Md5(Castle)}'"));
        yield return Case("no digest", 400, p => Upload(p, "'frg':'Full','md5':null"));
        yield return Case("part of a save", 400, p => Upload(p, $"'frg':'Diff',{digest}"));
        yield return Case("line end in the info", 400, p => Upload(p, $@"'frg':'Full',{digest},'nfo':'a\r\nb: c'"));
        yield return Case("empty upload", 400, p => p.Backup([]));
        yield return Case("no Base64", 400, p => With(p, "X-Application-Content", "%%").Send(HttpMethod.PUT, "/binary/progress", Smaller));
        yield return Case("no account", 400, p => As(p, null).Restore());
        yield return Case("account of SQL", 400, p => As(p, "x OR 1=1; --").Restore());
        yield return Case("no body", 400, p => Raw(p, ""));
        yield return Case("rubbish", 400, p => Raw(p, Castle));
        yield return Case("deep lists", 400, p => Raw(p, Player.Wrap(new string('[', 100_000))));
        yield return Case("half a letter", 400, p => p.Redeem(@"\ud800"));
        yield return Case("long code", 400, p => p.Redeem(new string('A', 100_000)));
        yield return Case("record of another kind", 400, p => p.Post("/events/create", "1"));
        yield return Case("member of another kind", 400, p => p.Post("/supports/code", "{'code':[]}"));
        yield return Case("two records for one", 400, p => p.Post("/supports/code", "{'code':'A'},{'code':'B'}"));
        yield return Case("huge number", 400, p => p.Post("/social/friends", "{'off':1e99,'lim':1}"));
        yield return Case("support file that is none", 400, p => p.Post("/supports/progress", "{'f':'*'}"));
        yield return Case("unknown action", 400, p => p.Connect("facebook", "x", "steal"));
        yield return Case("short pass phrase", 400, p => p.SignIn("anna", "short"));
        yield return Case("unknown sign-in", 403, p => p.Ask("download", "guess", []));
        yield return Case("unknown transfer", 403, p => p.CloudDownload("guess"));
        yield return Case("unknown code", 404, p => p.Login("AAAAAA"));
        yield return Case("unknown path", 404, p => p.Post("/service.db"));
        yield return Case("other method", 405, p => p.Send(HttpMethod.DELETE, "/binary/progress"));
    }

    [SetUp]
    public void Open()
    {
        if (way == "inside")
        {
            var service = Keep(GameService.OpenInGame(Settings));
            newPlayer = () => Visit(service);
        }
        else
        {
            var host = Keep(ServiceHost.Start(Keep(GameService.OpenShared(Settings)).Handle));
            newPlayer = () => new(way == "socket" ? new SocketHttpRequestFactory(60_000) : new WebClientHttpRequestFactory(), host.Address);
        }

        (anna, ben) = (newPlayer(), newPlayer());
    }

    [TearDown]
    public void NothingWasLogged() => Assert.That(Logged, Is.Empty);

    [TestCaseSource(nameof(BadRequests))]
    public void RefusesAndKeepsWhatItHas(Func<Player, Player.Reply> send, int status)
    {
        anna.Backup(Castle);
        ben.Account = anna.Account;

        var reply = send(ben);

        Assert.That((reply.Status, reply.Text), Is.EqualTo((status, "")));
        Assert.That(anna.Restore().Bytes, Is.EqualTo(Castle));
    }

    [Test]
    public void AnswersAFirstStart()
    {
        anna.Account = null;
        foreach (string path in RecordPaths.Paths)
            Assert.That(anna.Post(path, @"{'msg':'\u00e4\ud800'},{}").Status, Is.EqualTo(200), path);
        Assert.That(anna.Post("/supports/progress", "{'f':'AQID'}").Status, Is.EqualTo(200));

        anna.Account = anna.Post("/account/create")["aid"];
        var session = anna.Post("/sessions/create", "{'lv':1,'adid':null}");

        Assert.That(anna.Account, Does.Match("^[0-9a-f]{32}$").And.Not.EqualTo(ben.Post("/account/create")["aid"]));
        Assert.That(anna.Restore().Status, Is.EqualTo(404));
        Assert.That(session.Text, Does.Match("""^{"s":0,"b":0,"cvc":0,"suri":"","furi":"","cid":"[A-Z2-9]{8}","cc":""}$"""));
        Assert.That(session.Headers.ContentType!.CharSet!.WebName, Is.EqualTo("utf-8"));
        Assert.That(anna.Post("/sessions/create")["cid"], Is.EqualTo(session["cid"]).And.Not.EqualTo(ben.Post("/sessions/create")["cid"]));
        Assert.That(anna.Send(HttpMethod.GET, "/probe").Text, Does.StartWith(GameService.ProbeMarker));
    }

    [Test]
    public void ABackupBelongsToItsAccountUntilItIsReset()
    {
        byte[] grown = new byte[3_000_000];
        Random.Shared.NextBytes(grown);
        anna.Backup(grown);
        Assert.That(Player.Md5(anna.Restore().Bytes), Is.EqualTo(Player.Md5(grown)));

        Assert.That(anna.Backup(Smaller).Status, Is.EqualTo(200));
        ben.Post("/binary/progressreset");
        Assert.That(ben.Restore().Status, Is.EqualTo(404));
        Assert.That(anna.Restore().Bytes, Is.EqualTo(Smaller));
        Assert.That(anna.Restore().Headers["X-Meta-Info"], Is.EqualTo("e30="));

        anna.Post("/binary/progressreset");
        Assert.That(anna.Restore().Status, Is.EqualTo(404));
    }

    [Test]
    public void ATokenOpensTheAccountOfItsCodeOnceAndNotForLong()
    {
        string code = anna.Post("/account/code")["code"];
        ben.Post("/account/code");
        Assert.That(code, Does.Match("^[A-HJ-NP-Z2-9]{6}$").And.EqualTo(anna.Post("/account/code")["code"]));
        string token = ben.Login(code)["tok"], late = ben.Login(code)["tok"];

        var connected = ben.Connect("larkspill", token);

        Assert.That((connected["res"], connected["nw"], connected["act"]), Is.EqualTo(("true", "larkspill", "connect")));
        Assert.That((connected["aid"], connected["cid"]), Is.EqualTo((anna.Account, anna.Post("/sessions/create")["cid"])));
        Assert.That(ben.Connect("larkspill", token).Text, Is.EqualTo("""{"res":false,"nw":"larkspill","act":"connect"}"""));
        Clock.Now += TimeSpan.FromMinutes(11);
        Assert.That(ben.Connect("larkspill", late)["res"], Is.EqualTo("false"));
    }

    [Test]
    public void TenWrongCodesEndAllGuessingForAWhile()
    {
        string code = anna.Post("/account/code")["code"];
        for (int i = 0; i < 10; i++)
        {
            Assert.That(ben.Login(code).Status, Is.EqualTo(200), "a right one forgives nothing and costs nothing");
            Assert.That(i % 2 == 0 ? newPlayer().Login("000000").Status : ben.Redeem("WRONGCODE").Status, Is.Not.EqualTo(429));
        }

        Clock.Now += TimeSpan.FromMinutes(9);
        Assert.That(new[] { ben.Login(code).Status, anna.Redeem("OWNSPOON").Status, anna.SignIn("anna").Status }, Is.All.EqualTo(429));
        Clock.Now += TimeSpan.FromMinutes(1);
        Assert.That(ben.Login(code).Status, Is.EqualTo(200));
    }

    [Test]
    public void ALoginOfAnotherAccountIsAConflictThatOpensNothing()
    {
        Assert.That(anna.Connect("facebook", "hers")["aid"], Is.EqualTo(anna.Account));
        var conflict = ben.Connect("facebook", "hers");
        Assert.That((conflict.Status, conflict["nw"], conflict["aid"]), Is.EqualTo((409, "facebook", ben.Account)));

        string before = anna.Account!;
        anna.Account = Secrets.NewKey();
        Assert.That(anna.Post("/account/switch", $"{{'paid':'{before}'}}").Status, Is.EqualTo(200));
        Assert.That(anna.Connect("facebook", "hers").Status, Is.EqualTo(200));

        Assert.That(anna.Connect("facebook", "", "disconnect")["res"], Is.EqualTo("true"));
        Assert.That(ben.Connect("facebook", "hers").Status, Is.EqualTo(200));
    }

    [Test]
    public void GivesACodeOnceToEachAccountAndNeighboursByPages()
    {
        var gift = anna.Redeem("OWNSPOON").List.Single();

        Assert.That(((long)gift["tid"]!, (string)gift["tc"]!, (int)gift["ex"]!), Is.EqualTo((7L, """[{"td":12}]""", 0)));
        Assert.That(anna.Redeem("OWNSPOON").Text, Is.EqualTo("[]"));
        Assert.That(ben.Redeem("OWNSPOON").List, Has.Length.EqualTo(1));
        var friends = anna.Post("/social/friends", "{'off':1,'lim':1}").List;
        Assert.That(friends.Select(friend => $"{friend["nw"]} {friend["nid"]} {friend["lv"]}"), Is.EqualTo(["facebook b 2"]));
    }

    // The clock's zone lies two hours east. A gift is its transaction, its number and the day before which it ends.
    [TestCase("2030-06-12 12:00", "cinema 0 2031-01-01")]
    [TestCase("2030-06-14 22:00", "cinema 0 2031-01-01, weekend 0 2030-06-17")]
    [TestCase("2030-02-28 12:00", "cinema 0 2031-01-01, month's end 420300225 2030-03-01")]
    [TestCase("2031-01-06 21:59", "cinema 0 2032-01-01, snow 320301201 2031-01-07")]
    [TestCase("2031-01-06 22:00", "cinema 0 2032-01-01")]
    [TestCase("2033-12-31 12:00", "cinema 0 2034-01-01, weekend 0 2034-01-02, snow 320331201 2034-01-07, month's end 420331225 2034-01-01")]
    public void KnowsTheFestiveDays(string now, string gifts)
    {
        Clock.Now = DateTimeOffset.Parse(now + "Z", CultureInfo.InvariantCulture);

        var given = anna.Post("/promos", null).List.Select(gift =>
            $"{gift["tc"]} {gift["tid"]} {DateTimeOffset.FromUnixTimeSeconds((int)gift["ex"]!).ToOffset(TimeSpan.FromHours(2)):s}");

        Assert.That(string.Join(", ", given).Replace("T00:00:00", "", StringComparison.Ordinal), Is.EqualTo(gifts));
    }

    [Test]
    public void NewsHaveOneNonceForEachRunOfDays()
    {
        int[] days = [3, 4, 10];
        var start = Clock.Now;

        string[] nonces = [.. days.Select(day =>
        {
            Clock.Now = start.AddDays(day);
            return (string)anna.Post("/promos", null).List[1]["nc"]!;
        })];

        Assert.That(nonces[1], Is.EqualTo(nonces[0]).And.Not.EqualTo(nonces[2]));
    }

    [Test]
    public void TheCloudCopyFollowsItsUserToAnotherAccount()
    {
        var first = anna.SignIn("Anna");
        Assert.That(anna.Ask("download", first["ac"], []).Text, Is.EqualTo("""{"t":"","fh":""}"""));
        Assert.That(anna.CloudUpload(anna.Ask("upload", first["ac"], Castle)["t"], Castle).Status, Is.EqualTo(200));
        Assert.That(anna.Ask("download", first["ac"], Castle).Text, Is.EqualTo($$"""{"t":"","fh":"{{Player.Md5(Castle)}}"}"""));

        Assert.That(ben.SignIn("anna", "not her pass phrase").Status, Is.EqualTo(403));
        Assert.That(ben.Ask("download", ben.SignIn("Ben")["ac"], [])["t"], Is.Empty);
        ben.Post("/google/reset");
        var second = ben.SignIn(" anna ");
        Assert.That((first["new"], second["new"], second["id"]), Is.EqualTo(("true", "false", first["id"])));
        Assert.That(ben.CloudDownload(ben.Ask("download", second["ac"], Smaller)["t"]).Bytes, Is.EqualTo(Castle));

        // A token is good for one account, one direction and one file.
        Assert.That(ben.CloudDownload(anna.Ask("download", first["ac"], [])["t"]).Status, Is.EqualTo(403));
        Assert.That(anna.CloudUpload(anna.Ask("download", first["ac"], Smaller)["t"], Smaller).Status, Is.EqualTo(403));
        Assert.That(anna.CloudUpload(anna.Ask("upload", first["ac"], Castle)["t"], Smaller).Status, Is.EqualTo(403));

        ben.Post("/google/signout", $"{{'ac':'{second["ac"]}'}}");
        Assert.That(ben.Post("/google/signin", $"{{'ac':'{second["ac"]}'}}").Status, Is.EqualTo(403));
        Assert.That(anna.Post("/google/signin", $"{{'ac':'{first["ac"]}'}}")["id"], Is.EqualTo(first["id"]));
        ben.Post("/google/reset");
        Assert.That(anna.Ask("download", first["ac"], Castle)["fh"], Is.Empty);
    }

    [Test]
    public void AResetErasesTheCopyOfThisComputersUserOnlyAndForGood()
    {
        ben.Account = anna.Account;
        string hers = anna.SignIn("anna")["ac"], his = ben.SignIn("ben")["ac"];
        anna.CloudUpload(anna.Ask("upload", hers, Castle)["t"], Castle);
        string late = anna.Ask("upload", hers, Castle)["t"];
        ben.CloudUpload(ben.Ask("upload", his, Smaller)["t"], Smaller);

        anna.Post("/google/reset");

        Assert.That(anna.CloudUpload(late, Castle).Status, Is.EqualTo(403));
        Assert.That((anna.Ask("download", hers, [])["fh"], ben.Ask("download", his, [])["fh"]), Is.EqualTo(("", Player.Md5(Smaller))));
    }
}

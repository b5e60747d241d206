using Common.Tree;
using static Vorn.Scenic.ProgressPrompt;

namespace Vorn.Scenic.Tests;

/// <summary>Which save is loaded when there are other places and other owners than this computer's.</summary>
internal sealed class ChoiceTest : SaveFolderFixture
{
    private static readonly IBehaviourTreeEvent yes = new ApplyEvent(), no = new CancelEvent(), takeCloud = new RemoveEvent();

    private static readonly TestCaseData[] signIns =
    [
        SignIn("off", new Service { IsAvailable = false }, null),
        SignIn("signed in before", new Service { IsLoggedIn = true, ExpectedIdentifier = "me" }, true),
        SignIn("signed in silently", new Service { Silently = true }, true),
        SignIn("declined", new Service(), false, no, (ConnectCloud, HintOffline)),
        SignIn("signed in by the player", new Service { ByPlayer = true }, true, yes, ConnectCloud),
        SignIn("tried once", new Service(), false, yes, (ConnectCloud, HintOffline)),
        SignIn("new account", new Service { IsLoggedIn = true, ExpectedIdentifier = "you" }, true, yes, ProgressReset),
    ];

    [TestCaseSource(nameof(signIns))]
    public void TheGameLoadsHoweverSigningInEnds(
        Service service, bool? connected, IBehaviourTreeEvent[] answers, ProgressPrompt[] prompts)
    {
        using var game = new SavedGame(Folder);
        var actor = game.Load(service, answers);
        Assert.That((actor.LoadException, actor.ConnectCloud), Is.EqualTo(((Exception?)null, connected)));
        Assert.That(game.Prompts, Is.EqualTo(prompts));

        // Also after the saves of another account were given up.
        game.Execute(new ProgressStartAdoptionNotification());
        game.Book(SavedGame.Coins).Save();
        Assert.That(game.Statuses.Last().SaveStatus, Is.EqualTo(ProgressStatus.Completed));
    }

    [Test]
    public void ThePlayerChoosesBetweenTwoOwners([Values] bool cloudWins)
    {
        byte[] theirs = Play("them", coins: 7);
        Play("me", coins: 4);
        using (var game = new SavedGame(Folder, cloud: new MemoryStore(theirs, lists: true)))
        {
            game.Load(null, cloudWins ? takeCloud : yes);
            Assert.That(game.Prompts, Is.EqualTo([ProgressLoadSource]));
            Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(cloudWins ? 7 : 4));
            Assert.That((Files.Count(), Directory.Exists(Path.Combine(Folder, "backup"))), Is.EqualTo(cloudWins ? (0, true) : (2, false)));

            game.Execute(new ProgressStartAdoptionNotification());
            game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
            game.Execute(new ProgressRecheckCloudNotification());
            Assert.That(game.Statuses.Select(save => save.SaveStatus), Has.None.EqualTo(ProgressStatus.Conflicted), "he has chosen");
        }
    }

    /// <summary>The folder was copied to another computer, from where the copy in the cloud comes.</summary>
    /// <param name="deedsHere">The first one brings coins, but no experience.</param>
    [TestCase(0, 0, false, 0)]
    [TestCase(2, 0, false, 1)]
    [TestCase(0, 2, false, 2)]
    [TestCase(1, 2, true, 2)]
    [TestCase(2, 1, true, 1)]
    public void OnlyWhoDidSomethingInBothPlacesIsAsked(int deedsHere, int deedsThere, bool isAsked, int coins)
    {
        using (var game = new SavedGame(Folder).Begin())
            game.Book(SavedGame.Experience).Save();
        string there = Directory.CreateDirectory(Path.Combine(Folder, "there")).FullName;
        foreach (string file in Directory.GetFiles(Folder))
            File.Copy(file, Path.Combine(there, Path.GetFileName(file)));
        PlayOn(there, deedsThere, coins: 2);
        PlayOn(Folder, deedsHere, coins: 1);

        byte[] copy = File.ReadAllBytes(Directory.GetFiles(there).MaxBy(File.GetLastWriteTimeUtc)!);
        using var next = new SavedGame(Folder, cloud: new MemoryStore(copy, lists: true));
        next.Load(null, coins == 1 ? yes : takeCloud);
        Assert.That((next.Prompts.Contains(ProgressLoadSource), next.Stock(SavedGame.Coins)), Is.EqualTo((isAsked, coins)));

        static void PlayOn(string folder, int deeds, int coins)
        {
            using var game = new SavedGame(folder).Begin();
            if (deeds > 0)
                game.Book(SavedGame.Coins, coins).Save();
            if (deeds > 1)
                game.Book(SavedGame.Experience).Save();
        }
    }

    [Test]
    public void ACastleThatWasGivenUpForADamagedOneComesBack()
    {
        byte[] theirs = Play("them", coins: 7);
        theirs[theirs.Length / 2] ^= 1;
        Play("me", coins: 4);
        using var game = new SavedGame(Folder, cloud: new MemoryStore(theirs, lists: true));
        game.Load(null, takeCloud);
        Assert.That(game.Prompts, Is.EqualTo([ProgressLoadSource, HintFallback]));
        Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(4));
    }

    [Test]
    public void TheCastleThatWasKeptComesBeforeACopyFromAComputerWhoseClockIsAhead()
    {
        string theirs = Directory.CreateDirectory(Path.Combine(Folder, "them")).FullName;
        using (var game = new SavedGame(theirs, clock: new NextYear()).Begin())
            game.Book(SavedGame.Coins, 7).Book(SavedGame.Experience, 7).Save();
        byte[] copy = File.ReadAllBytes(Path.Combine(theirs, "006.ppf"));

        using (var game = new SavedGame(Folder).Begin())
        {
            game.Manager.Outrank(SignaturePacker.Unpack(new(190), copy, fetchOnly: true)[0].Meta);
            game.Book(SavedGame.Coins, 4).Save();
        }

        using var next = new SavedGame(Folder, cloud: new MemoryStore(copy, lists: true)).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(4));
    }

    [Test]
    public void ACastleThatWasOnlyBegunComesAfterACopyThatWasPlayed()
    {
        string theirs = Directory.CreateDirectory(Path.Combine(Folder, "them")).FullName;
        using (var game = new SavedGame(theirs).Begin())
            game.Book(SavedGame.Coins, 7).Save();
        byte[] copy = File.ReadAllBytes(Directory.GetFiles(theirs).MaxBy(File.GetLastWriteTimeUtc)!);
        using (var game = new SavedGame(Folder).Begin())
            game.Save();

        using var next = new SavedGame(Folder, cloud: new MemoryStore(copy, lists: true)).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(7));
    }

    /// <summary>The account may have changed between two local saves; neither of them is anybody else's.</summary>
    [Test]
    public void NobodyIsAskedAboutTheSavesOfThisComputer()
    {
        Play("me", coins: 4);
        Play("me too", coins: 5);
        using var game = new SavedGame(Folder);
        game.Load();
        Assert.That(game.Prompts, Is.Empty);
        Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(9));
    }

    private byte[] Play(string owner, int coins)
    {
        string folder = owner == "them" ? Directory.CreateDirectory(Path.Combine(Folder, owner)).FullName : Folder;
        using var game = new SavedGame(folder);
        game.Load();
        game.Settings.FlushQueue();
        game.Settings.SetValue(Setting.AccountId, owner);
        game.Book(SavedGame.Coins, coins).Book(SavedGame.Experience, coins).Execute(new ProgressStartAdoptionNotification());
        game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
        return File.ReadAllBytes(Path.Combine(folder, "006.ppf"));
    }

    private static TestCaseData SignIn(string name, Service service, bool? connected) =>
        new TestCaseData(service, connected, Array.Empty<IBehaviourTreeEvent>(), Array.Empty<ProgressPrompt>()).SetArgDisplayNames(name);

    private static TestCaseData SignIn(
        string name, Service service, bool? connected, IBehaviourTreeEvent answer, params ProgressPrompt[] prompts) =>
        new TestCaseData(service, connected, new[] { answer }, prompts).SetArgDisplayNames(name);

    private static TestCaseData SignIn(
        string name, Service service, bool? connected, IBehaviourTreeEvent answer, (ProgressPrompt First, ProgressPrompt Second) prompts) =>
        SignIn(name, service, connected, answer, prompts.First, prompts.Second);

    private sealed class NextYear : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow().AddYears(1);
    }

    /// <summary>A games service for the account "me".</summary>
    internal sealed class Service : ICloudStorageImplementor
    {
        public event EventHandler<CloudUploadEventArgs>? UploadComplete { add { } remove { } }

        public event EventHandler<CloudDownloadEventArgs>? DownloadComplete { add { } remove { } }

        public event EventHandler? ResetComplete { add { } remove { } }

        public bool CanUpload => false;

        public bool CanDownload => false;

        public bool IsLoggedIn { get; set; }

        public bool IsAvailable { get; init; } = true;

        public bool Silently { get; init; }

        public bool ByPlayer { get; init; }

        public string? LoggedInIdentifier => IsLoggedIn ? "me" : null;

        public string ExpectedIdentifier { get; set; } = "";

        public void Login(bool silent, Action<bool> callback)
        {
            IsLoggedIn = silent ? Silently : ByPlayer;
            callback(IsLoggedIn);
        }

        public void Logout() => IsLoggedIn = false;

        public void UploadAsync(string doc, byte[] bytes, object? state, Func<byte[], byte[], byte[]>? conflictCallback) => Assert.Fail();

        public void DownloadAsync(string doc, object? state) => Assert.Fail();

        public void ResetAsync() => Assert.Fail();
    }
}

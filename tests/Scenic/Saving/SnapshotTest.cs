/*
 * Runs CloudProgressIO and GooglePlayGamesService against GamesService, a fake that keeps one
 * snapshot in memory and calls back at once. Uploads and downloads both go through its Open, which
 * first reports the queued conflicts and then hands out the snapshot. Each case needs a new
 * instance, because the checks expect the stored bytes and the recorded calls to start empty.
 */
using static Vorn.Scenic.ISavedGameClient;

namespace Vorn.Scenic.Tests;

/// <summary>The cloud copy in the store of a made-up games service.</summary>
public sealed class SnapshotTest
{
    private readonly GamesService kit = new();
    private readonly GooglePlayGamesService service;
    private readonly CloudProgressIO store;

    public SnapshotTest()
    {
        service = new(kit, kit, new SettingManager(), TimeProvider.System) { ExpectedIdentifier = "me" };
        store = new(null, service);
        store.Init(new(1));
        // Needed before any transfer: logged out, a fetch finds nothing. The fake answers at once,
        // so the login is complete when the constructor ends.
        service.Login(silent: true, _ => { });
    }

    [Test]
    public void WhatIsWrittenIsRead()
    {
        Assert.That(Fetch(), Is.Empty);
        Assert.That(Write(value: 7), Is.True);
        Assert.That(store.Read(Fetch()!.Single()).Data, Is.EqualTo("world"u8.ToArray()));

        kit.Opens = false;
        // A snapshot that does not open gives null, which means failure, whereas an empty list
        // means there is no copy. The failed upload must also leave the service ready for another.
        Assert.That((Write(value: 8), Fetch(), service.CanUpload), Is.EqualTo((false, (object?)null, true)));
        service.Logout();
        Assert.That(Fetch(), Is.Empty);
    }

    /// <summary>
    /// The higher progress value wins, and a tie goes to the unmerged snapshot.
    /// </summary>
    [TestCase(700, 900, "original")]
    [TestCase(900, 700, "unmerged")]
    [TestCase(800, 800, "unmerged")]
    public void OfTwoSnapshotsTheOneFurtherOnStays(long unmerged, long original, string chosen)
    {
        // Queued before the write, since opening the snapshot is what reports the conflict.
        kit.Conflicts.Enqueue((Container(original), Container(unmerged)));
        Write(value: 1);
        Assert.That(kit.Calls, Is.EqualTo([chosen]));

        static byte[] Container(long value) => SignaturePacker.Pack(new(1), new() { Value = value }, [], [1]);
    }

    [TestCase(1, 0)]
    [TestCase(3, 1)]
    public void TheSecondConflictOfADownloadIsALoopThatEndsItOnce(int conflicts, int loops)
    {
        // Must come before the conflicts are queued, or this write would use them up.
        Write(value: 1);
        int signals = 0;
        List<bool> ends = [];
        service.ConflictLoopOccured += _ => signals++;
        service.DownloadComplete += (_, download) => ends.Add(download.Success);
        for (int i = 0; i < conflicts; i++)
            kit.Conflicts.Enqueue(([], []));
        Fetch();
        // With three conflicts the first is resolved and the second ends the download as failed.
        // The third, and the snapshot that opens afterwards, must not end it again.
        Assert.That(ends, Is.EqualTo([loops == 0]));
        Assert.That((signals, service.CanDownload), Is.EqualTo((loops, true)));
    }

    [Test]
    public void AchievementsReachTheService()
    {
        service.RevealAchievement("a", null);
        service.IncrementAchievement("a", 2, null);
        service.UnlockAchievement("a", null);
        // Revealing is reported as progress 0 and unlocking as 100; steps go through a call of
        // their own.
        Assert.That(kit.Calls, Is.EqualTo(["a 0", "a +2", "a 100"]));
    }

    private IReadOnlyList<ProgressSlot>? Fetch()
    {
        List<IReadOnlyList<ProgressSlot>?> answers = [];
        store.Fetch(answers.Add);
        // Single demands exactly one answer, given before Fetch returns; none or two would throw.
        return answers.Single();
    }

    private bool Write(long value)
    {
        List<ProgressSlot?> answers = [];
        store.Write("world"u8.ToArray(), new() { Id = 1, Value = value }, [], answers.Add);
        return answers.Single() is not null;
    }

    private sealed class GamesService : IGamesServiceClient, ISavedGameClient
    {
        private byte[] stored = [];

        public bool Opens { get; set; } = true;

        public Queue<(byte[] Original, byte[] Unmerged)> Conflicts { get; } = [];

        public List<string> Calls { get; } = [];

        public bool IsAuthenticated { get; private set; }

        public string? UserId => "me";

        public string? ServerAuthCode => null;

        public void Authenticate(bool silent, Action<bool> callback) => callback(IsAuthenticated = true);

        public void SignOut() => IsAuthenticated = false;

        public void GetAnotherServerAuthCode(Action<string?> callback) => callback(null);

        public void ReportProgress(string achievementId, double progress, Action<bool>? callback) =>
            Calls.Add($"{achievementId} {progress}");

        public void IncrementAchievement(string achievementId, int steps, Action<bool>? callback) => Calls.Add($"{achievementId} +{steps}");

        public void ShowAchievementsUI() => Calls.Add("show");

        public void Open(string name, bool networkOnly, Action<Conflict>? onConflict, bool prefetchData, Action<Snapshot?> opened)
        {
            // Goes on reporting even when the caller has already given up, and still calls opened
            // afterwards. Resolving only records the name of the chosen snapshot and changes no
            // stored bytes.
            while (Conflicts.TryDequeue(out var data))
                onConflict!(new(new("original", true), data.Original, new("unmerged", true), data.Unmerged, one => Calls.Add(one.Name)));
            opened(Opens ? new(name, IsOpen: true) : null);
        }

        public void Read(Snapshot snapshot, Action<byte[]?> callback) => callback(stored);

        public void Commit(Snapshot snapshot, string description, byte[] data, Action<bool> callback)
        {
            stored = data;
            callback(true);
        }
    }
}

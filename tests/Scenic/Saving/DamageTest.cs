using System.IO.Compression;
using System.Text;
using System.Text.RegularExpressions;

namespace Vorn.Scenic.Tests;

/// <summary>A save that can't be read costs no castle: the next best one is loaded, and the file is kept.</summary>
internal sealed class DamageTest : SaveFolderFixture
{
    private static readonly TestCaseData[] damages =
    [
        new TestCaseData((byte[] save) => save[..(save.Length / 2)]).SetArgDisplayNames("cut"),
        new TestCaseData((byte[] _) => Array.Empty<byte>()).SetArgDisplayNames("empty"),
        new TestCaseData((byte[] _) => Encoding.UTF8.GetBytes("Dear diary")).SetArgDisplayNames("foreign"),
        new TestCaseData((byte[] save) => Change(save, "000.data", _ => [1, 2, 3])).SetArgDisplayNames("other data"),
        new TestCaseData((byte[] save) => Change(save, "000.meta", _ => "[]"u8.ToArray())).SetArgDisplayNames("no meta record"),
        new TestCaseData((byte[] save) => Change(save, "000.meta", Newer)).SetArgDisplayNames("from a newer game"),
    ];

    [TestCaseSource(nameof(damages))]
    public void TheNextBestSaveIsLoaded(Func<byte[], byte[]> damage)
    {
        byte[] damaged = Play(damage);
        using (var game = new SavedGame(Folder).Begin())
        {
            Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(1));
            Assert.That(game.Prompts, Is.EqualTo([ProgressPrompt.HintFallback]), "The player is told.");
            game.Book(SavedGame.Coins).Save();
            for (int i = 0; i < 4; i++)
                game.Execute(new ProgressStartAdoptionNotification());
        }

        var kept = Directory.GetFiles(Folder, "*.ppf", SearchOption.AllDirectories).Select(File.ReadAllBytes);
        Assert.That(kept.Any(file => file.AsSpan().SequenceEqual(damaged)), "The damaged file is kept.");
        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(2));
        Assert.That(next.Prompts, Is.Empty);
    }

    /// <summary>A folder, or a link to something that never ends, takes the newest save's place.</summary>
    [Test]
    public void WhatIsNoFileStopsNothing([Values] bool isFolder)
    {
        if (!isFolder && OperatingSystem.IsWindows())
            Assert.Ignore("Windows has no such devices.");

        Play(save => save);
        File.Delete(FileOf(6));
        if (isFolder)
            Directory.CreateDirectory(Path.Combine(FileOf(6), "inside"));
        else
            File.CreateSymbolicLink(FileOf(6), "/dev/zero");
        using (var game = new SavedGame(Folder).Begin())
        {
            Assert.That((game.Stock(SavedGame.Coins), game.Prompts.Single()), Is.EqualTo((1, ProgressPrompt.HintFallback)));
            game.Execute(new ProgressBackupLocalNotification());
            game.Book(SavedGame.Coins, 4).Save();
            Assert.That(game.Statuses.Last().SaveStatus, Is.EqualTo(ProgressStatus.Completed));
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(5));
    }

    [Test]
    public void APlaceThatTakesNothingIsPassedOver()
    {
        Directory.CreateDirectory(FileOf(7) + ".tmp");
        using (var game = new SavedGame(Folder).Begin())
            game.Book(SavedGame.Coins).Save();
        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(1));
    }

    [Test]
    public void ASaveFromTheEndOfTimeIsFollowedByOthers()
    {
        Play(save => Change(save, "000.meta", meta => Encoding.UTF8.GetBytes(Regex.Replace(
            Encoding.UTF8.GetString(meta), "\"k\":[0-9]+", $"\"k\":{long.MaxValue}"))));
        for (int coins = 2; coins < 5; coins++)
        {
            using var game = new SavedGame(Folder).Begin();
            Assert.That(game.Stock(SavedGame.Coins), Is.EqualTo(coins));
            game.Book(SavedGame.Coins).Save();
        }
    }

    [Test]
    public void ADamagedOlderCopyIsNoLoss()
    {
        Play(save => save);
        var before = File.GetLastWriteTimeUtc(FileOf(7));
        File.WriteAllText(FileOf(7), "Dear diary");
        File.SetLastWriteTimeUtc(FileOf(7), before);
        using var game = new SavedGame(Folder).Begin();
        Assert.That((game.Stock(SavedGame.Coins), game.Prompts.Count), Is.EqualTo((2, 0)));
    }

    /// <summary>The copies of the last days are the last resort.</summary>
    [Test]
    public void WithoutAnyReadableSaveACopyIsLoaded([Values] bool isListed)
    {
        using (var game = new SavedGame(Folder).Begin())
        {
            game.Book(SavedGame.Coins, 3).Save();
            game.Execute(new ProgressBackupLocalNotification());
            game.Book(SavedGame.Experience, 5).Save();
        }

        DamageAll(save => isListed ? Change(save, "000.data", _ => [1, 2, 3]) : []);
        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(3));
        Assert.That(next.Prompts, Is.EqualTo([ProgressPrompt.HintFallback]));
        Assert.That(next.Manager.GetLatest(ProgressSource.Local)!.Value, Is.Zero, "the cloud may hold a later state");
    }

    [Test]
    public void SavesOfANewerGameStayUntouchedUntilItIsInstalled()
    {
        using (var newer = new SavedGame(Folder, version: 200).Begin())
        {
            newer.Book(SavedGame.Coins, 8).Save();
            newer.Execute(new ProgressBackupLocalNotification());
        }

        byte[][] before = [.. Files.Select(file => File.ReadAllBytes(Path.Combine(Folder, file)))];
        using (var older = new SavedGame(Folder, version: 190))
            Assert.That(older.Load().LoadException?.GetBaseException(), Is.TypeOf<InvalidVersionException>());
        Assert.That(Files.Select(file => File.ReadAllBytes(Path.Combine(Folder, file))), Is.EqualTo(before));
        using var again = new SavedGame(Folder, version: 200).Begin();
        Assert.That(again.Stock(SavedGame.Coins), Is.EqualTo(8));
    }

    [Test]
    public void IfNothingCanBeLoadedThePlayerDecides([Values] bool startOver)
    {
        Play(save => save);
        DamageAll(save => save[..100]);
        using (var next = new SavedGame(Folder))
        {
            var actor = next.Load(null, startOver ? new ApplyEvent() : new CancelEvent());
            Assert.That(next.Prompts, Is.EqualTo([ProgressPrompt.ProgressUnreadable]));
            Assert.That(actor.LoadException, startOver ? Is.Null : Is.TypeOf<ProgressModuleException>());
            next.Book(SavedGame.Coins, 9).Save();
        }

        Assert.That(Directory.GetFiles(Folder, "*.ppf", SearchOption.AllDirectories).Count(file => new FileInfo(file).Length == 100),
            Is.EqualTo(2));
        if (!startOver)
            return;

        using var again = new SavedGame(Folder).Begin();
        Assert.That(again.Stock(SavedGame.Coins), Is.EqualTo(9));
    }

    [Test]
    public void NoChangedBitPassesForAnotherSave()
    {
        byte[] save = Play(save => save);
        string?[] sound = [Read(fetchOnly: true), Read(fetchOnly: false)];
        Assert.That(sound, Has.None.Null);
        for (int bit = 0; bit < save.Length * 8; bit++)
        {
            save[bit / 8] ^= (byte)(1 << (bit % 8));
            Assert.That(Read(fetchOnly: true), Is.Null.Or.EqualTo(sound[0]), $"The meta record, which orders the saves; bit {bit}");
            Assert.That(Read(fetchOnly: false), Is.Null.Or.EqualTo(sound[1]), $"The world; bit {bit}");
            save[bit / 8] ^= (byte)(1 << (bit % 8));
        }

        // Null for what is refused: the player is told of that.
        string? Read(bool fetchOnly)
        {
            try
            {
                var read = SignaturePacker.Unpack(new(190), save, fetchOnly)[0];
                var parts = new[] { read.Data, read.ChangedData, read.RemovedData }.Select(part => Convert.ToHexString(part ?? []));
                return fetchOnly || (read.Data is not null && read.IsValidHash())
                    ? $"{read.Meta} {read.Meta.VersionCode} {string.Join(' ', parts)}"
                    : null;
            }
            catch (Exception failure) when (failure is not OutOfMemoryException)
            {
                return null;
            }
        }
    }

    [TestCase("try again", 2)]
    [TestCase("go on", 1)]
    [TestCase("close", 0)]
    public void ABusySaveIsNotTakenForADamagedOne(string choice, int coins)
    {
        byte[] newest = Play(save => save);
        using (var other = File.Open(FileOf(6), FileMode.Open, FileAccess.Read, FileShare.None))
        using (var game = new SavedGame(Folder))
        {
            game.Store.Patience = TimeSpan.Zero;
            if (choice == "try again")
                game.Saving.ProgressProxy.PromptExpected += (_, _, _, _) => other.Dispose();
            game.Load(null, choice switch { "try again" => new ApplyEvent(), "go on" => new RemoveEvent(), _ => new CancelEvent() });
            Assert.That((game.Prompts[0], game.Stock(SavedGame.Coins)), Is.EqualTo((ProgressPrompt.ProgressBusy, coins)));
        }

        Assert.That(File.ReadAllBytes(FileOf(6)), Is.EqualTo(newest));
    }

    [Test]
    public void ASaveThatIsBusyForAMomentIsWaitedFor()
    {
        Play(save => save);
        using var other = File.Open(FileOf(6), FileMode.Open, FileAccess.Read, FileShare.None);
        using var game = new SavedGame(Folder);
        game.Store.Patience = TimeSpan.FromMinutes(1);
        using var release = new Timer(_ => other.Dispose(), null, 200, Timeout.Infinite);
        game.Load();
        Assert.That((game.Prompts.Count, game.Stock(SavedGame.Coins)), Is.EqualTo((0, 2)));
    }

    [TestCase("load the copy", 3)]
    [TestCase("begin anew", 0)]
    [TestCase("reset", 0)]
    public void ACopyIsOfferedWhenTheSavesAreGoneWithoutAReset(string choice, int coins)
    {
        using (var game = new SavedGame(Folder).Begin())
        {
            game.Book(SavedGame.Coins, 3).Save().Execute(new ProgressBackupLocalNotification());
            if (choice == "reset")
                game.Execute(new ProgressResetNotification());
        }

        Array.ForEach(Directory.GetFiles(Folder, "*.ppf"), File.Delete);
        using (var next = new SavedGame(Folder))
        {
            next.Load(null, coins > 0 ? new ApplyEvent() : new RemoveEvent());
            Assert.That(next.Prompts, choice == "reset" ? Is.Empty : Is.EqualTo([ProgressPrompt.ProgressMissing]));
        }

        using var again = new SavedGame(Folder).Begin();
        Assert.That((again.Prompts.Count, again.Stock(SavedGame.Coins)), Is.EqualTo((0, coins)));
    }

    /// <summary>One coin is in the full save; the second one, in its newer copy, gets lost.</summary>
    private byte[] Play(Func<byte[], byte[]> damage)
    {
        using (var game = new SavedGame(Folder))
        {
            game.Load();
            game.Book(SavedGame.Coins);
            game.Execute(new ProgressStartAdoptionNotification());
            game.Book(SavedGame.Coins).Save();
        }

        string newest = FileOf(6);
        byte[] damaged = damage(File.ReadAllBytes(newest));
        File.WriteAllBytes(newest, damaged);
        return damaged;
    }

    private void DamageAll(Func<byte[], byte[]> damage)
    {
        foreach (string file in Directory.GetFiles(Folder, "*.ppf"))
            File.WriteAllBytes(file, damage(File.ReadAllBytes(file)));
    }

    private static byte[] Newer(byte[] meta) => Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(meta).Replace("\"c\":190", "\"c\":200"));

    private static byte[] Change(byte[] save, string entry, Func<byte[], byte[]> change)
    {
        using var container = new MemoryStream();
        container.Write(save);
        using (var archive = new ZipArchive(container, ZipArchiveMode.Update, leaveOpen: true))
        {
            byte[] content = change(SignaturePacker.ReadEntry(archive.GetEntry(entry)!));
            archive.GetEntry(entry)!.Delete();
            using var changed = archive.CreateEntry(entry).Open();
            changed.Write(content);
        }

        return container.ToArray();
    }
}

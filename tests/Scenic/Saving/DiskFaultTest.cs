using Common.Utility;

namespace Vorn.Scenic.Tests;

/// <summary>Whichever step of a write fails, the saves that were there stay whole, and the next one succeeds.</summary>
internal sealed class DiskFaultTest : SaveFolderFixture
{
    [Test]
    public void AFailureAtAnyStepLeavesTheOldSave([Values] bool fullSave, [Range(1, 8)] int step)
    {
        var disk = new FailingDisk();
        using (var game = new SavedGame(Folder, files: disk).Begin())
        {
            game.Book(SavedGame.Coins, 5).Save();
            disk.FailAt(step);
            game.Book(SavedGame.Coins, 5);
            if (fullSave)
                game.Execute(new ProgressStartAdoptionNotification());
            else
                game.Save();
            game.Manager.Flush(ProgressSource.Local, TimeSpan.FromSeconds(10));
        }

        // As after a crash: the process is gone, the folder is as it is.
        using (var next = new SavedGame(Folder).Begin())
        {
            Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(5).Or.EqualTo(10));
            Assert.That(next.Prompts, Is.Empty, "No file is damaged.");
        }

        Assert.That(Directory.GetFiles(Folder, "*.tmp"), Is.Empty);
    }

    /// <summary>Everything is written anew when the full save failed to which the changes belong.</summary>
    [Test]
    public void TheGameSavesAgainWhenThereIsRoom()
    {
        var disk = new FailingDisk();
        using (var game = new SavedGame(Folder, files: disk).Begin())
        {
            game.Book(SavedGame.Coins, 5).Book(SavedGame.Farm).Save();
            disk.IsFull = true;
            game.Execute(new ProgressStartAdoptionNotification());
            game.Book(SavedGame.Coins, 5).Save();
            Assert.That(game.Statuses.Last().SaveStatus, Is.EqualTo(ProgressStatus.Failed));
            disk.IsFull = false;
            game.Book(SavedGame.Coins, 5).Save();
            Assert.That(game.Statuses.Last().SaveStatus, Is.EqualTo(ProgressStatus.Completed));
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That((next.Stock(SavedGame.Coins), next.World.HarvestBuildings.Count), Is.EqualTo((15, 1)));
    }

    /// <summary>The castle had been kept although the cloud's copy was further on, so that it ranks higher than its experience.</summary>
    [Test]
    public void ACastleThatNoOtherCouldReplaceKeepsItsRank([Values(1, 5, 9)] int step)
    {
        using (var game = new SavedGame(Folder).Begin())
        {
            game.Manager.Outrank(new() { Value = 500 });
            game.Save();
        }

        var disk = new FailingDisk();
        var remote = new MemoryStore(File.ReadAllBytes(FileOf(6)), lists: false);
        using (var game = new SavedGame(Folder, files: disk, remote: remote).Begin())
        {
            disk.FailAt(step);
            Assert.Throws<IOException>(() => game.Manager.Restore(ProgressSource.Remote, ProgressSource.Local));
            disk.FailAt(int.MaxValue);
            Assert.That(game.Manager.GetIoHandler(ProgressSource.Local).Restore(), Is.Null, "The other castle would be offered as a copy.");
            game.Book(SavedGame.Coins, 5).Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(5));
    }

    [Test]
    public void AFullDiskLeavesTheCopiesOfTheSaves()
    {
        var disk = new FailingDisk();
        using var game = new SavedGame(Folder, files: disk).Begin();
        game.Execute(new ProgressBackupLocalNotification());
        byte[][] copies = Copies();
        game.Book(SavedGame.Coins, 5).Save();
        disk.IsFull = true;
        game.Execute(new ProgressBackupLocalNotification());
        Assert.That(Copies(), Is.Not.Empty.And.EqualTo(copies));

        byte[][] Copies() =>
            [.. Directory.GetFiles(Path.Combine(Folder, "backup"), "*", SearchOption.AllDirectories).Order().Select(File.ReadAllBytes)];
    }

    [Test]
    public void SavesThatDisappearWhileTheGameRunsAreWrittenAgain()
    {
        using (var game = new SavedGame(Folder).Begin())
        {
            game.Book(SavedGame.Coins, 5).Save();
            foreach (string file in Directory.GetFiles(Folder))
                File.Delete(file);
            game.Book(SavedGame.Coins, 5).Save();
        }

        using var next = new SavedGame(Folder).Begin();
        Assert.That(next.Stock(SavedGame.Coins), Is.EqualTo(10));
    }

    private sealed class FailingDisk : FileReplacer
    {
        private int stepsLeft = int.MaxValue;

        public bool IsFull { get; set; }

        public void FailAt(int step) => stepsLeft = step;

        protected override void Write(FileStream file, byte[] content)
        {
            file.Write(content.AsSpan(0, content.Length / 2));
            Step();
            file.Write(content.AsSpan(content.Length / 2));
        }

        protected override void Flush(FileStream file)
        {
            Step();
            base.Flush(file);
        }

        protected override void Rename(string half, string path)
        {
            Step();
            base.Rename(half, path);
        }

        protected override void FlushFolder(string folder)
        {
            Step();
            base.FlushFolder(folder);
        }

        // From then on nothing works, as when a disk breaks or the process ends.
        private void Step()
        {
            if (IsFull || --stepsLeft <= 0)
                throw new IOException("No space left on device");
        }
    }
}

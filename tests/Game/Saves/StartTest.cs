namespace Tormelin.Tests;

/// <summary>What can go wrong between the loading picture and the castle.</summary>
public sealed class StartTest
{
    [Test]
    public void AQuitInAnyFrameOfLoadingLogsNoError()
    {
        // Frames of a fifth of a second, so that each of them takes a step of the start.
        for (int frames = 1; frames < 12; frames++)
        {
            using var game = HeadlessGame.Open();
            for (int frame = 0; frame < frames; frame++)
                game.Step(0.2f);
            game.Backend.Quit();
            game.Step(0.2f);
            Assert.That(game.Ended);
        }
    }

    [Test]
    public void ASaveWithoutAPlayfieldIsPassedOver()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 1234);
        game.Execute(new ProgressSaveNotification());
        var saves = game.Game.Mvc.Model.RequireProxy<ProgressProxy>().ProgressManager;
        game.Execute(new ProgressShutdownNotification());
        var job = saves.CreateSaveJob(ProgressSource.Local, game.World);
        Assert.That(((Dictionary<uint, List<byte[]>>)job.StoreLists).Remove(game.World.Playfields.Id));
        saves.SaveContent(job);
        saves.Flush(ProgressSource.Local, Timeout.InfiniteTimeSpan);

        game.ExpectedErrors = [];
        game.Reopen();
        game.RunUntil(() => game.Game.IsActive);
        Assert.That((game.Stock("coins"), Dialogs.IsOpen), Is.EqualTo((1234, true)));
    }

    [Test]
    public void ACastleWhoseSavesAreGoneComesBackFromItsCopy()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 1234);
        game.Execute(new ProgressSaveNotification());
        game.Restart();
        game.Quit();
        Array.ForEach(Directory.GetFiles(Path.Combine(game.Folder, "progress")), File.Delete);

        game.Reopen();
        game.RunUntil(() => Dialogs.IsOpen);
        game.Run(0.5);
        game.Press(Keys.Enter);
        game.RunUntil(() => game.Game.IsActive);
        Assert.That(game.Stock("coins"), Is.EqualTo(1234));
    }
}

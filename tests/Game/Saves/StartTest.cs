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
    public void AClockThatWasAYearAheadHoldsNothingUp([Values] bool isPutRightWhileTheGameRuns)
    {
        using var game = HeadlessGame.Start(new GameSetup { Date = new DateTimeOffset(2027, 1, 1, 12, 0, 0, TimeSpan.Zero) });
        var farm = (HarvestBuildingItem)game.Building("farm01");
        game.Tap(farm);
        game.Build("cottage01");
        Assert.That(farm.ProduceTimeFinish, Is.GreaterThan(game.World.CurrentTick));
        var back = TimeSpan.FromDays(-365);
        if (isPutRightWhileTheGameRuns)
            game.Skip(back);
        else
            game.Restart(back);
        game.Run(1);
        Assert.That(game.World.Quests.GetSnapshot().Any(quest => quest.ViewState == QuestViewState.Running));
        Assert.That(
            game.World.HarvestBuildings.GetSnapshot().Select(building => building.ProduceTimeFinish)
                .Concat(game.World.Demands.GetSnapshot().Select(order => order.DemandTimeStart)),
            Has.All.LessThan(game.World.CurrentTick + (2 * TimeSpan.TicksPerDay)));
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

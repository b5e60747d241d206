using Common.Serialization;

namespace Tormelin.Tests;

/// <summary>What the game offers to developers and never uses itself.</summary>
public sealed class LoaderTest
{
    [Test]
    public void NamedStepsStandInARowOnTheLoadingPicture()
    {
        using var game = HeadlessGame.Start();
        var brick = game.Game.Brick<LoadingScreen>();
        game.Run(1);
        brick.OnAwake();
        LoadingScreen.SetStepState("account", false);
        LoadingScreen.SetStepState("save", false);
        LoadingScreen.SetStepState("account", true);
        game.Step();
        var screen = UiRoot.Current!.Object.GetBelow<ScenicLoadingScreen>()!;
        var done = screen.StepOn!.Get<UiLabel>()!.Color;
        Assert.That(
            screen.StepsParent!.Children.Select(step => (step.Name, step.Transform.LocalPosition.X, step.Get<UiLabel>()!.Color == done)),
            Is.EquivalentTo([("account", -12f, true), ("save", 0f, false)]));
    }

    [Test]
    public void AGroupOfMediatorsIsUnloadedAlone()
    {
        using var game = HeadlessGame.Start();
        var mediator = new Probe();
        Cheats.Mvc!.View.RegisterMediator(mediator, "probes");
        var heard = game.Listen<ProgressBackupedNotification>();
        game.Game.UnloadMediators("probes");
        Cheats.Mvc.Model.RequireProxy<ProgressProxy>().WasBackuped();
        game.Run(0.1);
        Assert.That((mediator.Unloads, heard.Count, game.IsOpen("hud_base")), Is.EqualTo((1, 1, true)));
    }

    [TestCase("")]
    [TestCase("[plugins]\ngan.enabled = yes\ngan.country = \"DE\"\ntapjoy.enabled = yes\nsponsorpay.enabled = yes")]
    public void AGameWhoseMediatorsAreUnloadedStillSaves(string configuration)
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 3, Configuration = configuration });
        StoreroomPages.Open(game);
        game.Window(StoreroomPages.Storeroom);
        game.SetStock("coins", 4321);
        game.Game.UnloadMediators(Game.MediatorGroupName);
        game.Run(1);
        Assert.That(game.IsOpen(StoreroomPages.Storeroom), Is.False);
        game.Restart();
        Assert.That(game.Stock("coins"), Is.EqualTo(4321));
    }

    [Test]
    public void AFatalEntryEndsTheGameInOrder()
    {
        using var game = HeadlessGame.Start();
        game.SetStock("coins", 4321);
        game.ExpectedErrors = [];
        Assert.That((game.Game.IsFocused, game.Game.IsShuttingDown), Is.EqualTo((true, false)));
        Task.Run(() => Common.Logging.Log.Fatal("Roof", "It has come down")).Wait();
        game.RunUntil(() => game.Ended, seconds: 10);
        Assert.That(game.Game.IsShuttingDown);
        game.Restart();
        Assert.That(game.Stock("coins"), Is.EqualTo(4321));
    }

    [Test]
    public void AnItemTellsAllThatItHolds()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 3 });
        var castle = game.World.TileObjects.First();
        Assert.That(castle.ToAdvancedString(), Does.StartWith($"{castle} , ").And.Contain($" , PositionTileX:{castle.PositionTileX} "));
        Assert.That(game.World.Roots.GetSnapshot().Select(item => item.ToAdvancedString()), Is.All.Contain(" , Scope:"));
    }

    [Test]
    public void ARawDescriptionNamesItsPictures()
    {
        var raw = new JsonHandler().ToObject<TileObjectRawAsset>(
            """{"levels":{"2":{"thumbnail":"t","sprites":["a"],"animations":[],"tags":[{"name":"a","tags":["idle"]}]}}}""")!;
        Assert.That(raw.Levels[2].Tags![0].Tags, Is.EqualTo(["idle"]));
    }

    private sealed class Probe : ScenicMediator<Probe>
    {
        public int Unloads { get; private set; }

        public override void Unload() => Unloads++;
    }
}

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

using System.Text.Json;
using Common.Utility;

namespace Tormelin.Tests;

public sealed class ShellTest
{
    [Test]
    public void ANewPlayerGetsHisCastleBehindTheLoadingPicture()
    {
        using var game = HeadlessGame.Open();
        game.Run(0.1);
        Assert.That(SceneObject.Find("loading_screen"), Is.Not.Null);
        game.RunUntil(() => game.Game.IsActive);
        game.Run(1);
        Assert.That(SceneObject.Find("loading_screen"), Is.Null);
        Assert.That(game.World.TileObjects.Count, Is.Positive);
        Assert.That(game.World.Resources.GetStock(KnownIds.SoftCurrency), Is.Positive);
    }

    [Test, SetUICulture("de-AT")]
    public void WhyThereIsNoGameIsToldInThePlayersLanguageUnlessTheTextsAreDamaged()
    {
        var refusal = ContentFolder.Refuse("atlases/ui");
        Assert.That(Game.Explain(refusal), Does.StartWith("Die Datei atlases/ui des Spiels fehlt oder ist beschädigt."));
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        try
        {
            // It begins like a catalogue, and goes on like none.
            foreach (string? damage in new[] { null, "\u0001\0\0\0Dear diary" })
            {
                string texts = Path.Combine(folder, "Model", "I18n");
                if (damage != null)
                    File.WriteAllText(Path.Combine(Directory.CreateDirectory(texts).FullName, "de-DE"), damage);
                Assets.Root = folder;
                Assert.That(Game.Explain(refusal), Is.EqualTo(refusal.Message));
            }
        }
        finally
        {
            Assets.Root = ContentFolder.File("");
            Directory.Delete(folder, recursive: true);
        }
    }

    [Test]
    public void TheStartAndTheSavesAreTimedAndSavingAgainAddsNoStopwatch()
    {
        Benchmark.Micro.StartMainwatch();
        using var game = HeadlessGame.Start();
        string[] first = SaveAndGetTimers();
        Assert.That(first, Is.SupersetOf((string[])
        [
            "Overall: Prepare modules", "window manager", "DefinitionManager Jsons - parse", "Overall: load model",
            nameof(PlayerSetupTileObjectsNotification), "Overall: load views", "Save progress", "Adopt progress",
        ]));
        Assert.That(SaveAndGetTimers(), Is.EqualTo(first));

        string[] SaveAndGetTimers()
        {
            game.Execute(new ProgressSaveNotification());
            return [.. string.Concat(Benchmark.Micro.AnalyseTimer()).Split('\n')
                .Where(line => line.Contains('@'))
                .Select(line => line[(line.IndexOf('@') + 2)..line.LastIndexOf(" (", StringComparison.Ordinal)])];
        }
    }

    [Test]
    public void PicturesAreTheCoarsestThatAreSharpOnTheScreen()
    {
        using var game = HeadlessGame.Start();
        var shipped = ScenicConfig.QualitySettings;
        ScenicConfig.QualitySettings = [40, 80, 160];
        (int, int, float, int)[] screens = [(480, 320, 1, 40), (1280, 720, 2.25f, 160), (960, 900, 2, 80), (3840, 2160, 4, 160)];
        try
        {
            foreach (var (width, height, size, quality) in screens)
            {
                game.Resize(width, height);
                Assert.That((ScenicConfig.GetScreenQualitySize(), ScenicConfig.GetGraphicQuality()), Is.EqualTo((size, quality)));
            }
        }
        finally
        {
            ScenicConfig.QualitySettings = shipped;
        }
    }

    [Test]
    public void SettingsOutliveTheGame()
    {
        using var game = HeadlessGame.Start();
        game.Game.SettingManager.SetValue(Setting.AudioMusicVolume, 0.25f);
        game.Game.SettingManager.SetValue(Setting.Locale, "de-DE");
        game.Game.SettingManager.Save();

        game.Reopen();
        Assert.That(game.Game.SettingManager.GetValue(Setting.AudioMusicVolume), Is.EqualTo(0.25f));
        Assert.That(game.Game.I18nManager.GetText("ui_button_close"), Is.EqualTo("Schließen"));
    }

    [TestCase("x"), TestCase(""), TestCase(null)]
    public void SettingsWithoutSenseStopNobody(string? locale)
    {
        using var game = HeadlessGame.Open();
        game.Quit();
        File.WriteAllText(
            Path.Combine(game.Folder, "preferences.json"),
            JsonSerializer.Serialize(new Dictionary<string, string?> { ["_settings_300"] = locale }));
        game.Reopen();
        Assert.That(game.Game.I18nManager.Language, Is.Not.Empty);
    }

    [Test]
    public void AFailureIsToldOnceAndEndsTheGame()
    {
        using var game = HeadlessGame.Start();
        game.ExpectedErrors = [];
        game.Game.ViewUpdateHandler.Register(_ => throw new InvalidOperationException("provoked"));
        game.Run(0.5);
        Assert.That(game.ExpectedErrors, Has.One.Contains("provoked"));
        Assert.That(Dialogs.IsOpen);
        game.Press(Keys.Escape);
        Assert.That(game.Ended, Is.False, "the player has to read it");
        game.Press(Keys.Enter);
        game.Run(0.1);
        Assert.That(game.Ended);
    }

    [Test]
    public void AGameThatCannotLoadSaysSo()
    {
        using var game = HeadlessGame.Open();
        game.ExpectedErrors = [];
        game.Game.RegisterMediator(new BrokenMediator(), Game.MediatorGroupName);
        game.RunUntil(() => Dialogs.IsOpen);
        Assert.That(game.ExpectedErrors, Has.All.Contains("provoked"));
        Assert.That(game.ExpectedErrors.Select(error => error.Split(": ")[0]), Is.EqualTo(["Initializer:LoadMediators", "Runtime(Start)"]));
        Assert.That(game.Game.IsActive, Is.False);
    }

    [Test]
    public void WhoAsksForTheEndGetsItInOrder()
    {
        using var game = HeadlessGame.Start();
        game.Execute(new ScenicViewShutdownInvokeNotification());
        game.Run(0.3);
        Assert.That(game.Ended, Is.False, "the views hear of it first");
        game.Run(0.3);
        Assert.That(game.Ended);
    }

    [Test]
    public void AMinimisedGameGoesOn()
    {
        using var game = HeadlessGame.Open();
        game.Backend.Suspended = true;
        game.RunUntil(() => game.Game.IsActive);
        game.Backend.Suspended = false;
        game.Run(0.1);
        Assert.That(game.Game.CurrentState, Is.EqualTo(ScenicLoader.State.Focused));
        game.Backend.Suspended = true;
        game.Run(0.1);
        Assert.That(game.Game.CurrentState, Is.EqualTo(ScenicLoader.State.Paused));
    }

    private sealed class BrokenMediator : ScenicMediator<BrokenMediator>
    {
        public override void Load() => throw new InvalidOperationException("provoked");
    }
}

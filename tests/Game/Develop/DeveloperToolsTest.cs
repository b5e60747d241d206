using System.Numerics;

namespace Tormelin.Tests;

public sealed class DeveloperToolsTest
{
    private static readonly GameSetup developer = new() { Configuration = Config.ChangesForDeveloper };

    [Test]
    public void PlayersHaveNoneOfThem()
    {
        using var game = HeadlessGame.Start();
        game.Press(Keys.F12);
        Assert.That(UiRoot.Current!.Object.GetBelow<ConsoleScenicGUIReal>(inactive: true), Is.Null);
        Assert.That(UiRoot.Current.Object.GetBelow<DebugSystemInformation>(inactive: true), Is.Null);
    }

    [Test]
    public void TheSilentConsoleTouchesNothing()
    {
        using var game = HeadlessGame.Start();
        // It has none of the widgets that the real one would fail without.
        new SceneObject("console").Add<ConsoleScenicGUIBehaviour>();
        game.Run(0.1);
        Assert.That(UiInput.Focused, Is.Null);
    }

    [Test]
    public void ConsoleCompletesRunsAndRemembers()
    {
        using var game = HeadlessGame.Start(developer);
        var tools = Tools(game);
        game.Press(Keys.F12);
        var console = tools["console"];
        var line = console.Get<UiInput>();

        game.Type("GFX");
        Assert.That(
            console["completions"].Texts, Is.EqualTo(["gfx_quality 2", "gfx_camera_fov 60", "gfx_camera_clip_near 0.3", "..."]));
        game.Press(Keys.Tab);
        Assert.That(line.Text, Is.EqualTo("gfx_"));
        for (int i = 0; i < 5; i++)
            game.Press(Keys.Down);
        Assert.That(console.Get<UiLabel>("row3").Color, Is.EqualTo(new Color32(12, 255, 0)));
        game.Press(Keys.Enter);
        Assert.That((line.Text, console.Has("box")), Is.EqualTo(("gfx_camera_clip_near 0.3", false)));
        game.Press(Keys.Backspace);
        game.Type("25");
        game.Press(Keys.Enter);
        Assert.That((Camera.Main!.Near, line.Text), Is.EqualTo((0.25f, "")));

        game.Type("ent_create_at_position stone (-1.25,2.0,.5)");
        console.Click("send");
        Assert.That(SceneObject.Find("stone")!.Transform.Position, Is.EqualTo(new Vector3(-1.25f, 2, 0.5f)));
        game.Type("my");
        game.Type(" ");
        Assert.That(line.Text, Is.EqualTo("my_command_name "));
        game.Press(Keys.Enter);
        Assert.That(console["entries"].Texts[^2..], Is.EqualTo(
            ["] ent_create_at_position stone (-1.25,2.0,.5)", "Wrong parameter count for command my_command_name."]));

        game.Press(Keys.Down);
        game.Press(Keys.Down);
        Assert.That(line.Text, Is.EqualTo("gfx_camera_clip_near 0.25"));
        game.Press(Keys.Up);
        game.Press(Keys.Up);
        Assert.That(line.Text, Is.Empty);
        game.Press(Keys.F12);
        Assert.That((tools.Has("console"), UiInput.Focused), Is.EqualTo((false, (UiInput?)null)));
    }

    [Test]
    public void EveryCommandRunsWithItsSample()
    {
        using var game = HeadlessGame.Start(developer);
        game.ExpectedErrors = [];
        var executer = new ConsoleCommandExecuter(ConsoleParameterParserExecuter.Instance);
        var lines = new ConsoleCommandList().Commands.Values.Select(command => ConsoleGUI.GetCommandNameWithParams(command).Trim());
        Assert.That(lines.Where(line => !executer.Execute(line)), Is.Empty);
        game.Step();
        Assert.That((Camera.Main!.Far, SceneObject.Find("newEntity")?.Exists), Is.EqualTo((1000f, true)));
        Assert.That(game.ExpectedErrors.Single(), Does.Contain("Couldn't load config file autoexec!"));
        var parser = ConsoleParameterParserExecuter.Instance;
        Assert.That(parser.Parse(typeof(bool), "TRUE"), Is.True);
        Assert.That(parser.Parse(typeof(Type), "Testing"), Is.EqualTo(typeof(Testing)));
        Assert.That(parser.Parse(typeof(Type), "Camera"), Is.Null, "it is no script");
    }

    [Test]
    public void FrameRateIsColouredByItsHealth()
    {
        using var game = HeadlessGame.Start(developer);
        var label = Tools(game).Get<UiLabel>("rate");
        foreach (var (rate, color) in new[] { (30, "#00FF00FF"), (25, "#FFEB04FF"), (8, "#FF0000FF") })
        {
            for (int frame = 0; frame < 2 * rate; frame++)
                game.Step(1f / rate);
            Assert.That((label.Text, $"{label.Color}"), Is.EqualTo(($"{rate}.00 FPS", color)));
        }
    }

    [Test]
    public void KeyRepeatsTheReveal()
    {
        using var game = HeadlessGame.Start(developer with { Day = 3 });
        var window = TradingPostPages.OpenOrder(game);
        TradingPostPages.Serve(window, 6);
        var glass = window["reveal/glass"].Object.Transform;
        game.Run(3);
        Assert.That(glass.LocalScale, Is.EqualTo(Vector3.One));
        game.Press(Keys.T);
        game.RunUntil(() => glass.LocalScale.X < 0, seconds: 3);
    }

    [TestCase(Config.ChangesForDeveloper, true)]
    [TestCase("", false)]
    public void SpaceScattersTheButterflies(string configuration, bool scatters)
    {
        using var game = HeadlessGame.Start(new GameSetup { Configuration = configuration });
        var butterfly = SceneObject.Find("butterfly")!.Get<TileObjectDisplayObject>()!;
        var before = butterfly.Position;
        game.Press(Keys.Space);
        Assert.That(Math.Abs(butterfly.Position.X - before.X) > 1, Is.EqualTo(scatters));
    }

    [Test]
    public void PanelServesAnOrderByCheating()
    {
        using var game = HeadlessGame.Start(new GameSetup { Day = 3 });
        var window = DebugPages.OpenOrder(game);
        var order = TradingPostPages.Order(game);
        uint served = order.DemandExecutedCount;
        for (int i = 0; i < order.DemandOffers.Count; i++)
        {
            var price = TradingPostPages.Price(game, i);
            var (goods, amount) = (price.FeeDefinition.LocalizationTag, price.TotalFeeAmount);
            game.SetStock(goods, 0);
            game.Step();
            Assert.That(window.Has("execute"), Is.False);
            window.Click("lines/cheat");
            Assert.That(window.Text("lines/buy"), Is.EqualTo($"{goods}, {amount} / {amount}"));
            window.Click("lines/buy");
            game.RunUntil(() => order.DemandOffers.ElementAt(i).DemandOfferExecuted == true);
        }

        window.Click("execute");
        game.RunUntil(() => order.DemandExecutedCount > served);
    }

    [Test]
    public void PanelLoadsIconsAndBundles()
    {
        using var game = HeadlessGame.Start();
        var window = DebugPages.Open(game, "debug_testing");
        var panel = window.Get<Testing>();
        window.Click("test");
        Assert.That(window["shelf"].Rows, Has.Count.EqualTo(8));

        Assert.That(Testing.FormatPath(@"UI/parts\badge"), Is.EqualTo("UI__parts__badge.scenic3d"));
        panel.StartRoutine(panel.LoadByWeb(Testing.GetFilePath("UI/parts/badge")));
        panel.Web.Add(new AssetRequest("UI/parts/seal"));
        game.RunUntil(() => window["shelf"].Rows.Count == 10 && panel.Web.Count == 0);
    }

    private static WindowPart Tools(HeadlessGame game) => new(game, UiRoot.Current!.Object.GetBelow<DeveloperTools>()!.Object);
}

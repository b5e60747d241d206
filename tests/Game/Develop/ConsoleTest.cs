using Common.Logging;

namespace Tormelin.Tests;

public sealed class ConsoleTest
{
    [Test]
    public void HasTenCommands() => Assert.That(string.Join(' ', new ConsoleCommandList().Commands.Keys), Is.EqualTo(
        "cfg_load ent_create ent_create_at_position ent_dont_create_this_long_name ent_list my_command_name gfx_quality "
        + "gfx_camera_fov gfx_camera_clip_near gfx_camera_clip_far"));

    [TestCase("", "Command is empty.")]
    [TestCase("GFX_QUALITY 2", "Can't find command GFX_QUALITY.")]
    [TestCase("gfx_quality  2", "Wrong parameter count for command gfx_quality.")]
    [TestCase("gfx_quality high", "] Invalid parameter for command gfx_quality.")]
    [TestCase("ent_create_at_position a (1,2,3)", "] Invalid parameter for command ent_create_at_position.")]
    public void Refuses(string input, string reason)
    {
        var executer = new ConsoleCommandExecuter(ConsoleParameterParserExecuter.Instance);
        Assert.That((executer.Execute(input, out string result), result, executer.CommandHistory.Count), Is.EqualTo((false, reason, 0)));
    }

    [TestCase("ent_c", "ent_create")]
    [TestCase("gfx_camera_", "gfx_camera_")]
    [TestCase("CF", "cfg_load")]
    [TestCase("x", "x")]
    public void Completes(string input, string line) => Assert.That(new ConsoleHandler().GetNearestAutoComplete(input), Is.EqualTo(line));

    [Test]
    public void RunsAScriptAndCountsWhatItDoesNotShow()
    {
        var gui = new ConsoleGUI(ConsoleHandler.Instance);
        gui.SetLogTypes(ConsoleLogType.InternalInfo | ConsoleLogType.InternalError);
        gui.ClearLog();
        ConsoleLogger.Instance.Log("careful", "", Level.Warn);
        string script = Path.Combine(TestContext.CurrentContext.WorkDirectory, $"{Guid.NewGuid()}.txt");
        File.WriteAllText(script, "gfx_quality 1\n");
        ConfigCommands.Load(script);
        File.Delete(script);

        List<string> shown = [];
        gui.WriteToConsoleLog((key, lines, _) => shown.Add($"{key} {lines[0]}"), Color32.White);
        Assert.That(shown, Is.EqualTo(["log_1 ] gfx_quality 1", "log_2 Command is empty."]));
        Assert.That(gui.LogInfos[ConsoleLogType.Warning].Counter, Is.EqualTo(1));
        Assert.That((gui.ToggleLogType(ConsoleLogType.Warning), gui.ToggleLogType(ConsoleLogType.Warning)), Is.EqualTo((true, false)));
    }

    [TestCase(1023, "1023 B")]
    [TestCase(1536, "1.5 KB")]
    [TestCase(5.0 * (1L << 40), "5120 GB")]
    public void FormatsBytes(double length, string text) => Assert.That(DebugSystemInformation.FormatBytes(length), Is.EqualTo(text));

    [Test]
    public void LogStandsOnTheScreenUntilTheStartHasEnded()
    {
        using var game = HeadlessGame.Start();
        using var logger = new Logger();
        logger.RegisterAppender(new ScenicDebugConsoleAppender());
        logger.Log(Level.Info, "first");
        logger.Log(Level.Info, "second");
        game.Run(0.1);
        Assert.That(UiRoot.Current!.Object.GetBelow<ScenicDebugConsole>()!.Object.GetBelow<UiLabel>()!.Text, Does.Match("second\n.*first"));
        logger.Log(Level.Info, "End of STARTUP");
        game.Run(0.1);
        Assert.That(UiRoot.Current.Object.GetBelow<ScenicDebugConsole>(), Is.Null);
    }
}

using Engine;
using NUnit.Framework.Internal;
using Tormelin.Tests;

namespace Tormelin.Scenes;

/// <summary>What the browser shows now: a page of the real game after its steps, or a scene without a game.</summary>
internal sealed class OpenPage : IDisposable
{
    private const float FrameSeconds = 1 / 60f;

    private HeadlessGame? game;
    private Loop? loop;

    private OpenPage()
    {
    }

    public Display Display { get; private set; } = null!;

    /// <summary>Why the page would fail as a test. It is shown all the same, as far as it came.</summary>
    public string? Fault { get; private set; }

    public bool Ended => game?.Ended ?? loop?.Ended ?? true;

    public static OpenPage Of(TestScene scene, IBackend window)
    {
        var open = new OpenPage { Display = new Display(window, new HeadlessBackend()) };
        open.loop = scene.Open(open.Display);
        return open;
    }

    public static OpenPage Of(Page page, IBackend window, string language)
    {
        var open = new OpenPage();
        // Or the failed assertions of all earlier pages would be told again.
        using var assertions = new TestExecutionContext.IsolatedContext();
#pragma warning disable CA1031 // one broken page must not cost the pictures of the others
        try
        {
            open.game = HeadlessGame.Start(page.Setup with
            {
                Language = language,
                Display = script => open.Display = new Display(window, script),
            });
            page.Steps(open.game);
            open.game.Window(page.Window);
        }
        catch (Exception failure)
        {
            open.Fault = failure is AssertionException ? failure.Message : failure.ToString();
        }
#pragma warning restore CA1031
        // From here on errors are only written to the terminal.
        open.game?.ExpectedErrors = [];
        return open;
    }

    public void Step(float seconds)
    {
        game?.Step(seconds);
        loop?.Step(seconds);
    }

    /// <summary>Lets things come to rest unseen, then draws one frame into a PNG file.</summary>
    public void SavePicture(string file)
    {
        for (int frame = 0; frame < 60; frame++)
            Step(FrameSeconds);
        Display.IsDrawing = true;
        Display.SaveNextFrame(file);
        Step(FrameSeconds);
        Display.IsDrawing = false;
    }

    public void Dispose() => game?.Dispose();
}

using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>The game as a program of its own on an X screen, seen from outside: through its window and its log.</summary>
internal sealed class RealGame : IDisposable
{
    public const string Playfield = "playfield";

    private const string FrontMark = "In front: ", X11 = "libX11.so.6";

    /// <summary>Enough for a crowded machine that draws without a graphics card.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    private readonly Process process;
    private readonly string log;
    private readonly int height;

    public RealGame(string program, string folder, (int Width, int Height) size)
    {
        (log, height) = (Path.Combine(folder, "log.txt"), size.Height);
        // Its lines must not be taken for those of this start.
        File.Delete(log);
        process = Process.Start(new ProcessStartInfo(program, ["--data", folder, "--size", $"{size.Width}x{size.Height}"])
        {
            Environment = { ["LC_ALL"] = "C", ["SDL_VIDEO_DRIVER"] = "x11" },
        })!;
    }

    public string[] Log
    {
        get
        {
            if (!File.Exists(log))
                return [];

            using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            // What follows the last line end is still being written.
            return reader.ReadToEnd().ReplaceLineEndings("\n").Split('\n')[..^1];
        }
    }

    /// <summary>The windows that have had the pointer so far; the last one has it now.</summary>
    public string[] Fronts =>
    [
        .. from line in Log
           where line.Contains(FrontMark, StringComparison.Ordinal)
           select ScenicPromptViewComponentBase.WindowName(line.Split(FrontMark)[1]),
    ];

    private string Window => field ??= Xdotool("search", "--onlyvisible", "--pid", $"{process.Id}").Split('\n')[0];

    /// <returns>False if it has not come in that time.</returns>
    public bool Await(Func<bool> done, TimeSpan time)
    {
        for (var waited = Stopwatch.StartNew(); !done(); Thread.Sleep(50))
        {
            if (process.HasExited)
                throw new InvalidOperationException($"The game has ended by itself with {process.ExitCode}.");
            if (waited.Elapsed > time)
                return false;
        }

        return true;
    }

    /// <summary>As a worn button does: a second click follows before the game can have answered.</summary>
    /// <param name="point">In pixels from the lower left corner.</param>
    public void Click(Vector2 point)
    {
        Xdotool("mousemove", "--window", Window, $"{(int)point.X}", $"{height - (int)point.Y}");
        Xdotool("click", "--repeat", "2", "--delay", "5", "1");
    }

    public static void Escape() => Xdotool("key", "Escape");

    /// <summary>Sends what a window manager sends for a click on the cross, and waits for the end.</summary>
    public void Close()
    {
        const int ClientMessage = 33, BitsPerValue = 32;
        nint window = nint.Parse(Window, provider: null), display = XOpenDisplay(0);
        nint protocols = XInternAtom(display, "WM_PROTOCOLS\0"u8.ToArray(), 0);
        nint delete = XInternAtom(display, "WM_DELETE_WINDOW\0"u8.ToArray(), 0);
        nint[] message = [ClientMessage, 0, 0, display, window, protocols, BitsPerValue, delete, .. new nint[16]];
        _ = XSendEvent(display, window, 0, 0, message);
        _ = XCloseDisplay(display);

        AwaitEnd("when its window is closed");
        if (process.ExitCode != 0)
            throw new InvalidOperationException($"The game has ended with {process.ExitCode}.");
    }

    /// <summary>Cuts the game off from its screen, as desktops do that just stop the X server at the end of a session.</summary>
    public void CutOff()
    {
        nint display = XOpenDisplay(0);
        _ = XKillClient(display, nint.Parse(Window, provider: null));
        _ = XCloseDisplay(display);
        AwaitEnd("without its screen");
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    private void AwaitEnd(string when)
    {
        if (!process.WaitForExit(Patience))
            throw new InvalidOperationException($"The game does not end {when}.");
    }

    private static string Xdotool(params string[] arguments)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        string answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? answer : throw new InvalidOperationException($"xdotool {string.Join(' ', arguments)} has failed.");
    }

    [DllImport(X11)]
    private static extern nint XOpenDisplay(nint name);

    [DllImport(X11)]
    private static extern nint XInternAtom(nint display, byte[] name, int onlyIfKnown);

    [DllImport(X11)]
    private static extern int XSendEvent(nint display, nint window, int propagates, nint mask, nint[] message);

    [DllImport(X11)]
    private static extern int XKillClient(nint display, nint window);

    [DllImport(X11)]
    private static extern int XCloseDisplay(nint display);
}

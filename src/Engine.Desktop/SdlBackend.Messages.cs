using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    /// <summary>For a game that cannot open its window: a box of the system, until the player has read it.</summary>
    public static void ShowFailure(string title, string text)
    {
        const uint ErrorIcon = 0x10;
        // A plain box breaks no lines and, without a language of its own, ends at the first letter that isn't English.
        text = text.Replace(". ", ".\n", StringComparison.Ordinal).Replace('\u2019', '\'');
        // Whoever starts the game inside its archive has only the program: SDL itself may be what is missing.
        if (OperatingSystem.IsWindows())
            ShowBox(0, text, title, ErrorIcon);
        else
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
    }

    /// <summary>
    /// As the desktop does it. Where it has no notices, the window asks for attention, or the player reads a box before it closes.
    /// </summary>
    public void Notify(string title, string text)
    {
        string[]? command =
            OperatingSystem.IsLinux() ? ["notify-send", "--", title, text]
            : OperatingSystem.IsMacOS()
                ? ["osascript", "-e", "on run {t, m}", "-e", "display notification m with title t", "-e", "end run", title, text]
            : null;
        if (command != null && TryRun(command))
            return;
        if (CloseRequested)
            ShowFailure(title, text);
        else
            SDL_FlashWindow(window, SDL.SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowBox(nint owner, string text, string title, uint kind);

    private static bool TryRun(string[] command)
    {
        try
        {
            using var process = Process.Start(command[0], command[1..]);
            return !process.WaitForExit(TimeSpan.FromSeconds(1)) || process.ExitCode == 0; // fails where nobody shows notices
        }
        catch (Win32Exception)
        {
            return false;
        }
    }
}

using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    // SDL gives a desktop that still answers one second for each frame.
    private const ulong StuckAfter = 2_000_000_000;

    private const int FirstExtensionError = 128;

    private static Action? lost;
    private static delegate* unmanaged<nint, nint, int> fail;

    /// <summary>When SDL was given the frame that it is showing; 0 while the game runs.</summary>
    private ulong showingSince;

    /// <summary>The connection to the Wayland desktop, if there is one.</summary>
    private nint wayland;

    public void WhenLost(Action act)
    {
        lost = act;
        string? driver = SDL_GetCurrentVideoDriver();
        // Many Linux desktops just stop the X server when the player logs out. Xlib then ends the program, but calls this before.
        if (driver == "x11")
        {
            XSetIOErrorHandler(&Lose);
            if (fail == null)
                fail = XSetErrorHandler(&Fail);
        }
        else if (driver == "wayland")
        {
            wayland = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
            new Thread(WatchWayland) { IsBackground = true }.Start();
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, nint, int> XSetErrorHandler(delegate* unmanaged<nint, nint, int> handler);

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_error(nint display);

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_fd(nint display);

    [LibraryImport("libc")]
    private static partial int poll(long* files, nuint count, int milliseconds);

    /// <summary>
    /// Then SDL must not be asked for input any more: the library that draws the title bar would end the program at once, or hang.
    /// </summary>
    private bool HasWaylandGone()
    {
        if (wayland == 0)
            return false;
        // A file number and no event to wait for; that the other side has hung up is told anyway.
        long file = wl_display_get_fd(wayland);
        return poll(&file, 1, 0) > 0;
    }

    [UnmanagedCallersOnly]
    private static int Lose(nint display)
    {
        lost!();
        return 0;
    }

    /// <summary>
    /// Some desktops take the window away before the server stops. Xlib ends the program then too. Only an error of an extension costs
    /// nothing: SDL may ask for a screen that has just been unplugged.
    /// </summary>
    [UnmanagedCallersOnly]
    private static int Fail(nint display, nint error)
    {
        // The error's number stands behind four fields of the size of a pointer.
        if (((byte*)error)[4 * sizeof(nint)] >= FirstExtensionError)
            return 0;
        lost!();
        return fail(display, error);
    }

    /// <summary>
    /// When a Wayland desktop goes first, the game ends before it asks for input again. If SDL is just showing a frame, it may wait for an
    /// answer for ever instead. The game stands still then, so its last call can come from here.
    /// </summary>
    private void WatchWayland()
    {
        while (Volatile.Read(ref showingSince) is not (> 0 and var since) || SDL_GetTicksNS() - since < StuckAfter
            || wl_display_get_error(wayland) == 0)
        {
            Thread.Sleep(1000);
        }

        lost!();
        Environment.Exit(1);
    }
}

using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    // Nobody looks at a minimised window, but its game goes on.
    private const int HiddenFrameRate = 10, BehindFrameRate = 20, UsualFrameRate = 60;

    private bool paced, isBehind;
    private int swapInterval = -1;
    private ulong lastFrame;

    /// <summary>
    /// Shows the frame and waits until the next one is due. The screen sets the pace; the delay is for screens that do not hold the loop.
    /// </summary>
    private void ShowFrame()
    {
        var (interval, rate) = Pace();
        if (interval != swapInterval)
            SDL_GL_SetSwapInterval(swapInterval = interval);
        Volatile.Write(ref showingSince, SDL_GetTicksNS());
        SDL_GL_SwapWindow(window);
        Volatile.Write(ref showingSince, 0);

        ulong now = SDL_GetTicksNS(), due = lastFrame + (ulong)(1e9 / rate);
        // Exact waiting wakes the processor a thousand times a second, which only even movement is worth.
        if (now < due && rate <= BehindFrameRate)
            SDL_DelayNS(due - now);
        else if (now < due)
            SDL_DelayPrecise(due - now);
        textures.LastFrame = lastFrame = SDL_GetTicksNS();
    }

    /// <summary>How many pictures of the screen each frame lasts (0: the screen does not matter), and frames per second.</summary>
    private (int Interval, double Rate) Pace()
    {
        if (!paced)
            return (0, double.PositiveInfinity);
        if (Suspended)
            return (0, HiddenFrameRate);
        // The wheel and the pointer reach a window without the focus too.
        if (isBehind && SDL_GetMouseFocus() != window)
            return (0, BehindFrameRate);
        int screen = RefreshRate(), wanted = Time.TargetFrameRate;
        if (wanted > screen)
            return (0, wanted);
        // Movement is even only at a whole fraction of the screen's rate: 48 become 60 or 75 on many screens, and stay 48 on one with 144.
        int interval = wanted <= 0 ? 1 : screen / wanted;
        return (interval, (double)screen / interval);
    }

    private int RefreshRate()
    {
        var display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return display == null || display->refresh_rate < 1 ? UsualFrameRate : (int)MathF.Ceiling(display->refresh_rate);
    }
}

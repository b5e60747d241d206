using static SDL.SDL3;

namespace Engine.Desktop;

public sealed unsafe partial class SdlBackend
{
    // Nobody looks at a minimised window, but its game goes on.
    private const int HiddenFrameRate = 10, UsualFrameRate = 60;

    private bool paced;
    private int swapInterval = -1;
    private ulong lastFrame;

    /// <summary>
    /// Shows the frame and waits until the next one is due. The screen sets the pace; the delay is for those that do not hold the loop,
    /// and for a rate that was asked for.
    /// </summary>
    private void ShowFrame()
    {
        int screen = RefreshRate(), wanted = !paced ? int.MaxValue : Suspended ? HiddenFrameRate : Time.TargetFrameRate > 0 ? Time.TargetFrameRate : screen;
        // Faster than the screen, as while loading, only works without it.
        int interval = wanted > screen ? 0 : 1;
        if (interval != swapInterval)
            SDL_GL_SetSwapInterval(swapInterval = interval);
        SDL_GL_SwapWindow(window);

        ulong now = SDL_GetTicksNS(), due = lastFrame + (ulong)(1e9 / wanted);
        if (now < due)
            SDL_DelayPrecise(due - now);
        lastFrame = SDL_GetTicksNS();
    }

    private int RefreshRate()
    {
        var display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return display == null || display->refresh_rate < 1 ? UsualFrameRate : (int)MathF.Ceiling(display->refresh_rate);
    }
}

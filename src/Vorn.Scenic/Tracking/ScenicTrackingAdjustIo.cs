namespace Vorn.Scenic;

/// <summary>Tells the attribution service when the game is on screen, and of events by their tokens.</summary>
/// <param name="kit">Without one nothing happens.</param>
/// <param name="appToken">Without one the kit is taken to start by itself.</param>
public sealed class ScenicTrackingAdjustIo(IAdjustKit? kit, string? appToken) : IDisposable
{
    private IAdjustKit? kit = kit;
    private bool initialized = string.IsNullOrEmpty(appToken);

    public void OnResume()
    {
        if (kit is null || string.IsNullOrEmpty(appToken))
            return;

        kit.OnResume(appToken);
        initialized = true;
    }

    public void OnPause()
    {
        if (initialized && !string.IsNullOrEmpty(appToken))
            kit?.OnPause();
    }

    public void TrackEvent(string token)
    {
        if (initialized)
            kit?.TrackEvent(token);
    }

    public void Dispose() => (initialized, kit) = (false, null);
}

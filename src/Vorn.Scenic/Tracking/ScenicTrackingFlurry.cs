namespace Vorn.Scenic;

/// <summary>Reports the session, events of the game and errors, each only if it is switched on.</summary>
public sealed class ScenicTrackingFlurry
{
    private readonly IFlurryKit kit;
    private readonly string currentAppKey;

    public ScenicTrackingFlurry(IFlurryKit kit, string key, bool trackEvents, bool trackErrors)
    {
        (this.kit, currentAppKey, TrackEvents, TrackErrors) = (kit, key, trackEvents, trackErrors);
        kit.SetLogEnabled(false);
    }

    public bool TrackEvents { get; }

    public bool TrackErrors { get; }

    /// <param name="continueSessionMilliseconds">A shorter absence does not end the session; 0 leaves it to the kit.</param>
    public void StartSession(int continueSessionMilliseconds)
    {
        if (continueSessionMilliseconds > 0)
            kit.SetContinueSessionTime(continueSessionMilliseconds);
        kit.StartSession(currentAppKey);
    }

    public void CloseSession() => kit.EndSession();

    public void LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (TrackEvents)
            kit.LogEvent(eventName, parameters);
    }

    public void LogError(string eventName, string message, string section)
    {
        if (TrackErrors)
            kit.LogError(eventName, message, section);
    }
}

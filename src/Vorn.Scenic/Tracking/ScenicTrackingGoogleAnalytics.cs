namespace Vorn.Scenic;

/// <summary>Sets the kit up and builds hits for it. Dimensions are further values, by the numbers that the service gives them.</summary>
public sealed class ScenicTrackingGoogleAnalytics
{
    private readonly IGoogleAnalyticsKit kit;

    public ScenicTrackingGoogleAnalytics(
        IGoogleAnalyticsKit kit, string trackingID, string appName, string bundleIdentifier, string bundleVersion)
    {
        this.kit = kit;
        kit.Configure(trackingID, appName, bundleIdentifier, bundleVersion);
    }

    public void LogEvent(string category, string action, string label, long value, IReadOnlyDictionary<int, string>? dimensions = null) =>
        Send("event", new() { ["category"] = category, ["action"] = action, ["label"] = label, ["value"] = value }, dimensions);

    public void LogSocial(string network, string action, string target, IReadOnlyDictionary<int, string>? dimensions = null) =>
        Send("social", new() { ["network"] = network, ["action"] = action, ["target"] = target }, dimensions);

    public void LogException(string description, bool isFatal, IReadOnlyDictionary<int, string>? dimensions = null) =>
        Send("exception", new() { ["description"] = description, ["fatal"] = isFatal }, dimensions);

    private void Send(string kind, Dictionary<string, object> fields, IReadOnlyDictionary<int, string>? dimensions) =>
        kit.SendHit(kind, fields, dimensions ?? new Dictionary<int, string>());
}

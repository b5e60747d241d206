using Common.Logging;

namespace Vorn.Scenic;

/// <summary>The tracking kits of a desktop. Nothing is sent: each call is one line in the log, without keys or tokens.</summary>
public sealed class LoggingTrackingKit : IAdjustKit, IFlurryKit, IConversionKit, IGoogleAnalyticsKit, IMobileAppTrackingKit, ITradeMobKit
{
    void IAdjustKit.OnResume(string appToken) => Write("Adjust", "resume");

    void IAdjustKit.OnPause() => Write("Adjust", "pause");

    void IAdjustKit.TrackEvent(string token) => Write("Adjust", "event");

    void IFlurryKit.SetLogEnabled(bool enabled) => Write("Flurry", $"own log {enabled}");

    void IFlurryKit.SetContinueSessionTime(int milliseconds) => Write("Flurry", $"sessions continue for {milliseconds} ms");

    void IFlurryKit.StartSession(string key) => Write("Flurry", "start session");

    void IFlurryKit.EndSession() => Write("Flurry", "end session");

    void IFlurryKit.LogEvent(string eventName, IReadOnlyDictionary<string, string>? parameters) =>
        Write("Flurry", $"event {eventName}{Join(parameters)}");

    void IFlurryKit.LogError(string errorId, string message, string errorClass) => Write("Flurry", errorId);

    void IConversionKit.ReportWithConversionId(string accountId, string eventId, string value, bool isRepeatable) =>
        Write("Conversion", $"report {value} {(isRepeatable ? "repeatable" : "once")}");

    void IConversionKit.EnableAutomatedUsageReporting(string accountId) => Write("Conversion", "usage reporting on");

    void IConversionKit.DisableAutomatedUsageReporting(string accountId) => Write("Conversion", "usage reporting off");

    void IGoogleAnalyticsKit.Configure(string trackingCode, string productName, string bundleIdentifier, string bundleVersion) =>
        Write("GoogleAnalytics", $"configure {productName} {bundleIdentifier} {bundleVersion}");

    void IGoogleAnalyticsKit.SendHit(
        string kind, IReadOnlyDictionary<string, object> fields, IReadOnlyDictionary<int, string> customDimensions) =>
        Write("GoogleAnalytics", $"{kind}{Join(fields)}{Join(customDimensions)}");

    void IMobileAppTrackingKit.Init(string advertiserId, string advertiserKey) => Write("MobileAppTracking", "init");

    void IMobileAppTrackingKit.SetSiteId(string siteId) => Write("MobileAppTracking", "site");

    void IMobileAppTrackingKit.SetFirstEventAttribute(string value) => Write("MobileAppTracking", $"attribute {value}");

    void IMobileAppTrackingKit.MeasureSession() => Write("MobileAppTracking", "session");

    void IMobileAppTrackingKit.MeasureAction(string action, string? refId) =>
        Write("MobileAppTracking", $"action {action} {refId}".TrimEnd());

    bool ITradeMobKit.Initialise()
    {
        Write("TradeMob", "initialise");
        return true;
    }

    void ITradeMobKit.TrackAppload() => Write("TradeMob", "load");

    void ITradeMobKit.TrackActionOnce(string action, int value, string subId) => Write("TradeMob", $"once {action} {value} {subId}");

    void ITradeMobKit.TrackActionAlways(string action, int value, string subId) => Write("TradeMob", $"always {action} {value} {subId}");

    private static string Join<TKey, TValue>(IReadOnlyDictionary<TKey, TValue>? values) =>
        values is null ? "" : string.Concat(values.Select(entry => $" {entry.Key}={entry.Value}"));

    private static void Write(string kit, string call) => Log.Info("Tracking {0}: {1}", kit, call);
}

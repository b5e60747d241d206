namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingGoogleAnalytics"/> needs of its service.</summary>
public interface IGoogleAnalyticsKit
{
    void Configure(string trackingCode, string productName, string bundleIdentifier, string bundleVersion);

    /// <param name="kind">"event", "social" or "exception".</param>
    void SendHit(string kind, IReadOnlyDictionary<string, object> fields, IReadOnlyDictionary<int, string> customDimensions);
}

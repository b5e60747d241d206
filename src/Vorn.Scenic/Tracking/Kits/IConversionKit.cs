namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingGoogleConversion"/> needs of its service.</summary>
public interface IConversionKit
{
    void ReportWithConversionId(string accountId, string eventId, string value, bool isRepeatable);

    void EnableAutomatedUsageReporting(string accountId);

    void DisableAutomatedUsageReporting(string accountId);
}

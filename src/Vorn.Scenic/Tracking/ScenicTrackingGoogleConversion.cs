using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Reports the installation, and those events for which the service has an id.</summary>
/// <param name="kit">Without one nothing happens.</param>
/// <param name="eventsMapping">The service's ids by the game's event strings.</param>
public sealed class ScenicTrackingGoogleConversion(
    IConversionKit? kit, string accountConversionId, IReadOnlyDictionary<string, string> eventsMapping, string installEventId)
{
    public void TrackInstall() => kit?.ReportWithConversionId(accountConversionId, installEventId, "0.0", isRepeatable: false);

    public void TrackEvent(string eventId, double value)
    {
        if (eventsMapping.TryGetValue(eventId, out string? mapped))
            kit?.ReportWithConversionId(accountConversionId, mapped, value.ToString(CultureInfo.InvariantCulture), isRepeatable: true);
    }

    public void EnableAutomatedUsageReporting(bool enable)
    {
        if (enable)
            kit?.EnableAutomatedUsageReporting(accountConversionId);
        else
            kit?.DisableAutomatedUsageReporting(accountConversionId);
    }
}

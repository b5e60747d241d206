using System.Globalization;

namespace Vorn.Scenic;

/// <summary>Reports the installation and the first steps of a player.</summary>
public sealed class ScenicTrackingMobileAppTracking
{
    private readonly IMobileAppTrackingKit kit;
    private IReadOnlyDictionary<string, int> eventsMapping = new Dictionary<string, int>();

    public ScenicTrackingMobileAppTracking(IMobileAppTrackingKit kit, string advertiserId, string advertiserKey, string siteId)
    {
        this.kit = kit;
        kit.Init(advertiserId, advertiserKey);
        kit.SetSiteId(siteId);
    }

    /// <summary>An action that stands in it is measured under its number.</summary>
    public void SetMapping(IReadOnlyDictionary<string, int> mapping) =>
        eventsMapping = mapping ?? throw new ArgumentNullException(nameof(mapping));

    public void SetEventAttribute(string value) => kit.SetFirstEventAttribute(value);

    public void TrackInstall() => kit.MeasureSession();

    public void TrackCustomAction(string action, string? refId = null) => kit.MeasureAction(
        eventsMapping.TryGetValue(action, out int number) ? number.ToString(CultureInfo.InvariantCulture) : action, refId);

    public void TrackTutorialComplete() => TrackCustomAction("tutorial_complete");

    public void TrackLevelAchieved(long level, string? refId = null)
    {
        SetEventAttribute(level.ToString(CultureInfo.InvariantCulture));
        TrackCustomAction("level_achieved", refId);
    }
}

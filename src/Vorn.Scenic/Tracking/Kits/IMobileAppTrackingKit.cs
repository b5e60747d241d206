namespace Vorn.Scenic;

/// <summary>What <see cref="ScenicTrackingMobileAppTracking"/> needs of its service.</summary>
public interface IMobileAppTrackingKit
{
    void Init(string advertiserId, string advertiserKey);

    void SetSiteId(string siteId);

    void SetFirstEventAttribute(string value);

    void MeasureSession();

    void MeasureAction(string action, string? refId);
}

namespace Vorn.Scenic;

/// <summary>Keeps nothing and does nothing: failures reach the back end as defect records.</summary>
#pragma warning disable CS9113 // see above
public sealed class ScenicTrackingCrashReports(
    Uri address, string publicKey, string userId, string versionHash, string versionName, int versionCode);
#pragma warning restore CS9113

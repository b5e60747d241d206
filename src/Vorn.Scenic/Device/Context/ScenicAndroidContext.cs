using Common.Logging;

namespace Vorn.Scenic;

/// <summary>The game on a phone.</summary>
/// <param name="dataFolder">The external one.</param>
/// <param name="bridge">Without it the answers are empty.</param>
public sealed class ScenicAndroidContext(string dataFolder, IAndroidBridge? bridge) : ScenicApplicationContextBase
{
    private bool? isAmazon;

    public bool IsAmazon => isAmazon ??= Ask(() => bridge is { HasAmazonStore: true }, false);

    public override OperatingSystemDerivat OperatingSystem => IsAmazon ? OperatingSystemDerivat.KindleOs : OperatingSystemDerivat.Android;

    public string GetApkPath() => bridge?.PackageCodePath ?? "";

    public override string GetPackageName() => bridge?.PackageName ?? "";

    public override string? GetApplicationLabel() => Ask(() => bridge?.Label, null);

    public override VersionInfo GetVersion()
    {
        if (bridge == null)
            return base.GetVersion();

        var (name, code) = Ask(() => bridge.Version, ("", 0));
        return new(name, code, "", "");
    }

    public override string GetAdvertiserId() => Ask(() => bridge?.Advertising is (var id, false) ? id : "", "");

    public override void DoNativeLog(string message, Level level, DateTime timeStamp)
    {
        // The phone's log tells the time itself.
        if (bridge != null)
            bridge.Log(level, message);
        else
            base.DoNativeLog(message, level, timeStamp);
    }

    public override void OpenMarket(string referrer) => bridge?.StartActivity("android.intent.action.VIEW", IsAmazon
        ? $"amzn://apps/android?p={GetPackageName()}"
        : $"market://details?id={GetPackageName()}&referrer={Uri.EscapeDataString(referrer)}");

    protected override string GetPersistentDataPath(bool isInternal) => isInternal && bridge != null ? bridge.FilesFolder : dataFolder;

    protected override string? GetLanguage() => Ask(() => bridge?.Locale.Language, null);

    protected override string? GetCountry() => Ask(() => bridge?.Locale.Country, null);
}

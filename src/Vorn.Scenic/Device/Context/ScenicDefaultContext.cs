using Common.Logging;

namespace Vorn.Scenic;

/// <summary>For a device of which nothing is known but a folder.</summary>
public sealed class ScenicDefaultContext(string dataFolder) : ScenicApplicationContextBase
{
    public override OperatingSystemDerivat OperatingSystem => OperatingSystemDerivat.Android;

    public override string GetPackageName() => "";

    public override string GetApplicationLabel() => "MyApplication";

    public override string GetAdvertiserId() => GetUniqueId();

    public override void OpenMarket(string referrer) => Log.Info("Open native market with referrer: '{0}'.", referrer);

    protected override string GetPersistentDataPath(bool isInternal) => dataFolder;
}

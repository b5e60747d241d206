namespace Vorn.Model;

/// <summary>The outside of an envelope. The inside is a text in it, so that the receiver sums up the same letters.</summary>
public sealed class RequestAsset
{
    [Property("cs")] public string? CheckSum;
    [Property("vc")] public int VersionCode;
    [Property("vn")] public string? VersionName;
    [Property("cont")] public string? DataContainer;

    public RequestAsset Clone() => (RequestAsset)MemberwiseClone();
}

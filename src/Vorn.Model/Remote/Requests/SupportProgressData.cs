namespace Vorn.Model;

public sealed class SupportProgressData : IRequestData
{
    /// <summary>A ZIP archive of saves, in Base64.</summary>
    [Property("f")] public string? File;

    public string Uri => "/supports/progress";
}

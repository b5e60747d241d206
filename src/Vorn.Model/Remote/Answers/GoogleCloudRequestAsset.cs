namespace Vorn.Model;

public sealed class GoogleCloudRequestAsset
{
    /// <summary>Empty if there is nothing to transfer.</summary>
    [Property("t")] public string? Token;
}

namespace Vorn.Model;

/// <summary>The sender named in every envelope of this run.</summary>
public sealed class RemoteMetaData
{
    /// <summary>It alone opens the account: never log it.</summary>
    public string? AccountId { get; set; }

    public required string VersionName { get; init; }

    public required int VersionCode { get; init; }

    public required string UniqueDeviceId { get; init; }

    public required string Language { get; init; }

    public string SessionId { get; set; } = Guid.NewGuid().ToString();
}

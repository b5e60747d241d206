namespace Vorn.Scenic;

/// <summary>What has changed since a full save, from its capture to the end of the writing.</summary>
public sealed class AdoptJobState
{
    /// <summary>The changed items of each group as they were when captured.</summary>
    public required IReadOnlyDictionary<uint, List<byte[]>> StoreLists { get; init; }

    public required IReadOnlyCollection<uint> RemovedList { get; init; }

    public required ProgressAdopter Adopter { get; init; }

    public required ProgressSource Target { get; init; }

    public required long Value { get; init; }

    public required ProgressHistory History { get; init; }

    public string? Owner { get; init; }

    public Action<ProgressResult>? Callback { get; init; }
}

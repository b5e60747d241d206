namespace Vorn.Scenic;

/// <summary>A full save between the moment when the world was captured and the end of the writing.</summary>
public sealed class SaveJobState
{
    /// <summary>The items of each group as they were at that moment.</summary>
    public required IReadOnlyDictionary<uint, List<byte[]>> StoreLists { get; init; }

    public required ProgressSource Target { get; init; }

    public required long Value { get; init; }

    public required ProgressHistory History { get; init; }

    public string? Owner { get; init; }

    /// <summary>Nobody is told how it ends.</summary>
    public bool Silent { get; init; }

    /// <summary>Collects what changes from then on.</summary>
    public ProgressAdopter? Adopter { get; init; }

    public Action<ProgressResult>? Callback { get; init; }
}

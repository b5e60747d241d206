using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>A setting that belongs to the player and travels with the save.</summary>
public sealed class ProgressPreferenceItem
{
    /// <summary>The number of a <see cref="Setting"/>.</summary>
    [Property("i")] public int Id { get; set; }

    [Property("v")] public object? Value { get; set; }
}

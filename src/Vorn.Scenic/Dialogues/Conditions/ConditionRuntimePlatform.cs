namespace Vorn.Scenic;

/// <summary>Looks on which system the game runs.</summary>
public sealed class ConditionRuntimePlatform : ConditionBase
{
    public ComparisonType Comparison;

    /// <summary>Such as "linux", "windows", "macos".</summary>
    public string[] Platforms = [];

    public enum ComparisonType
    {
        Any = 0,
        None = 1,
    }

    protected override bool? Test() => Array.Exists(Platforms, OperatingSystem.IsOSPlatform) == (Comparison == ComparisonType.Any);
}

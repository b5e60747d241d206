namespace Vorn.Scenic;

/// <summary>How a window treats what lies behind it.</summary>
public enum VisibilityType
{
    /// <summary>Leaves it as it is.</summary>
    Default = 0,

    /// <summary>Hides it.</summary>
    Group = 1,

    /// <summary>Hides it.</summary>
    Single = 2,
}

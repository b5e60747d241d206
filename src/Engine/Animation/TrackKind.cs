namespace Engine;

/// <summary>What a track changes. All values are relative to how the object stands without the clip.</summary>
public enum TrackKind
{
    X,
    Y,
    Z,

    /// <summary>Degrees, against the clock.</summary>
    Turn,
    TurnX,
    TurnY,

    /// <summary>1 leaves the size as it is.</summary>
    ScaleX,
    ScaleY,

    /// <summary>1 leaves the opacity as it is.</summary>
    Alpha,

    /// <summary>Hidden below 0.5.</summary>
    Active,

    /// <summary>Which of the object's pictures is shown.</summary>
    Frame,
}

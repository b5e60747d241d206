namespace Engine;

/// <summary>What happens at the end of a clip.</summary>
public enum Wrap
{
    /// <summary>It ends, and its last pose stays.</summary>
    Once,
    Loop,
    PingPong,

    /// <summary>It holds its last pose and counts as playing.</summary>
    Clamp,
}

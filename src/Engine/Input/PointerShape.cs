namespace Engine;

public enum PointerShape
{
    Arrow,

    /// <summary>Over what can be clicked.</summary>
    Hand,

    /// <summary>Over text that can be changed.</summary>
    Text,

    /// <summary>While something is moved.</summary>
    Move,
}

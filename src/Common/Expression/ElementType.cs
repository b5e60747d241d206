namespace Common.Expression;

public enum ElementType
{
    Null,

    /// <summary>A quoted text.</summary>
    Literal,

    /// <summary>A quoted text in hexadecimal bytes.</summary>
    HexLiteral,

    /// <summary>A quoted text in hexadecimal characters of 16 bits.</summary>
    UCLiteral,
    Identifier,
    Constant,
    Function,

    /// <summary>The comma.</summary>
    Argument,
    GroupStart,
    GroupEnd,
    Operator,

    /// <summary>The question mark.</summary>
    CondTrue,

    /// <summary>The colon.</summary>
    CondFalse,
    Assignment,
}

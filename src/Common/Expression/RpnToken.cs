namespace Common.Expression;

/// <summary>A piece of an expression as it was written. Values are evaluated as they are.</summary>
public sealed class RpnToken(string strValue, ElementType type) : RpnElement(strValue, type)
{
    public const int PrefixPrecedence = 16;

    public double Constant { get; init; }

    /// <summary>The stronger operator takes its operands first.</summary>
    public int Precedence { get; init; }

    /// <summary>Among equals the last one takes its operands first.</summary>
    public bool IsRightAssociative { get; init; }

    /// <summary>After a value an operator joins, elsewhere it is a prefix.</summary>
    public bool IsValueEnd => Type is ElementType.GroupEnd or (> ElementType.Null and <= ElementType.Constant);
}

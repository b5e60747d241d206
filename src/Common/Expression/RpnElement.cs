namespace Common.Expression;

/// <summary>One step of an expression in reverse Polish notation.</summary>
public abstract class RpnElement(string strValue, ElementType type)
{
    public string StrValue => strValue;

    public ElementType Type => type;

    public override string ToString() => $"{type} {strValue}";
}

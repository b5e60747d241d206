namespace Common.Expression;

public sealed class RpnOperator(RpnToken token, OperatorGroup opGroup, OperatorType opType)
    : RpnElement(token.StrValue, token.Type)
{
    public OperatorGroup OpGroup => opGroup;

    public OperatorType OpType => opType;

    public bool IsMonadic => token.Precedence == RpnToken.PrefixPrecedence;

    /// <summary>Where a condition goes on when it jumps.</summary>
    public int CondGoto { get; set; }
}

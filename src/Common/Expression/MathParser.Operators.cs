/*
 * Holds the table of operator spellings, with the precedence, group and type of each. EvalToken
 * reads it to build tokens, RpnCtrl orders them by precedence, and CreateOperator looks the same
 * text up again when an operator goes to the output. A new spelling needs an entry here and a
 * match in the pattern of Pieces.
 */
namespace Common.Expression;

public sealed partial class MathParser
{
    /// <summary>
    /// A higher precedence binds more tightly: "2+3*4" is 14, since 8 beats 7. Equal precedence
    /// runs from left to right unless EvalToken marks the token otherwise, so "a || b &amp;&amp; c"
    /// means "(a || b) &amp;&amp; c". Here "=" compares and ":=" assigns.
    /// </summary>
    private static readonly Dictionary<string, Known> Operators = new()
    {
        [":="] = new(1, OperatorGroup.Assignment, OperatorType.AssignEqual),
        ["+="] = new(1, OperatorGroup.Assignment, OperatorType.AssignPlus),
        ["-="] = new(1, OperatorGroup.Assignment, OperatorType.AssignMinus),
        ["*="] = new(1, OperatorGroup.Assignment, OperatorType.AssignMultiply),
        ["/="] = new(1, OperatorGroup.Assignment, OperatorType.AssignIntegerDivide),
        ["//="] = new(1, OperatorGroup.Assignment, OperatorType.AssignRemainder),
        ["%="] = new(1, OperatorGroup.Assignment, OperatorType.AssignRemainder),
        [":"] = new(2, OperatorGroup.Conditional, OperatorType.CondFalse),
        ["?"] = new(3, OperatorGroup.Conditional, OperatorType.CondTrue),
        ["||"] = new(4, OperatorGroup.Logical, OperatorType.LogicalOr),
        ["&&"] = new(4, OperatorGroup.Logical, OperatorType.LogicalAnd),
        ["|"] = new(5, OperatorGroup.Bitwise, OperatorType.BitwiseOr),
        ["^"] = new(5, OperatorGroup.Bitwise, OperatorType.BitwiseXor),
        ["&"] = new(5, OperatorGroup.Bitwise, OperatorType.BitwiseAnd),
        ["="] = new(6, OperatorGroup.Comparison, OperatorType.CompEqual),
        ["=="] = new(6, OperatorGroup.Comparison, OperatorType.CompEqual),
        ["!="] = new(6, OperatorGroup.Comparison, OperatorType.CompNotEqual),
        ["<"] = new(6, OperatorGroup.Comparison, OperatorType.CompLessThan),
        ["<<"] = new(6, OperatorGroup.Comparison, OperatorType.CompLessThan),
        ["<="] = new(6, OperatorGroup.Comparison, OperatorType.CompLessThanEqual),
        ["<<="] = new(6, OperatorGroup.Comparison, OperatorType.CompLessThanEqual),
        [">"] = new(6, OperatorGroup.Comparison, OperatorType.CompGreater),
        [">>"] = new(6, OperatorGroup.Comparison, OperatorType.CompGreater),
        [">="] = new(6, OperatorGroup.Comparison, OperatorType.CompGreaterEqual),
        [">>="] = new(6, OperatorGroup.Comparison, OperatorType.CompGreaterEqual),
        ["+"] = new(7, OperatorGroup.Arithmetic, OperatorType.Plus),
        ["-"] = new(7, OperatorGroup.Arithmetic, OperatorType.Minus),
        ["*"] = new(8, OperatorGroup.Arithmetic, OperatorType.Multiply),
        ["/"] = new(8, OperatorGroup.Arithmetic, OperatorType.IntegerDivide),
        ["//"] = new(8, OperatorGroup.Arithmetic, OperatorType.Remainder),
        ["%"] = new(8, OperatorGroup.Arithmetic, OperatorType.Remainder),
        ["**"] = new(9, OperatorGroup.Arithmetic, OperatorType.Exponent),
        ["!"] = new(RpnToken.PrefixPrecedence, OperatorGroup.Logical, OperatorType.Negation),
    };

    /// <summary>
    /// Looks up by text alone, so the sign in "-5" becomes the same Minus as in "8-5"; only the
    /// token tells them apart.
    /// </summary>
    public RpnOperator CreateOperator(RpnToken token) => Operators.TryGetValue(token.StrValue, out var known)
        ? new(token, known.Group, known.Type)
        : throw new ExpressionException($"Unhandled Operator : {token.StrValue}");

    /// <summary>
    /// Turns a negated comparison into the plain one that means the same: "!&lt;&lt;=" arrives as
    /// "&lt;&lt;=", whose type gives "&gt;". The argument must be a key of the table, else the
    /// lookup throws.
    /// </summary>
    private static string Opposite(string comparison) => Operators[comparison].Type switch
    {
        OperatorType.CompEqual or OperatorType.CompNotEqual => "!=",
        OperatorType.CompLessThan => ">=",
        OperatorType.CompLessThanEqual => ">",
        OperatorType.CompGreater => "<=",
        _ => "<",
    };

    private readonly record struct Known(int Precedence, OperatorGroup Group, OperatorType Type)
    {
        /// <summary>
        /// The two conditional operators need types of their own because RpnCtrl turns them into
        /// jumps; for assignments the group decides.
        /// </summary>
        public ElementType ElementType => Type switch
        {
            OperatorType.CondTrue => ElementType.CondTrue,
            OperatorType.CondFalse => ElementType.CondFalse,
            _ when Group == OperatorGroup.Assignment => ElementType.Assignment,
            _ => ElementType.Operator,
        };
    }
}

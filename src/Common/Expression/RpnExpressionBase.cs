/*
 * Runs a formula in two stages: Parser turns the text into steps, and RpnEval runs them over a
 * stack of operands, where position moves on or jumps. EvalValue supplies the values to push;
 * functions and operators pop their operands and push one result. A derived class can supply named
 * values through GetIdentifier. The array assignTo is the state that outlives an evaluation.
 */
namespace Common.Expression;

/// <summary>
/// Evaluates formulas of the content. "/" cuts to whole numbers, and only exactly 1 is true to "&amp;&amp;" and "||".
/// The variables a to z keep their values between evaluations.
/// </summary>
public abstract partial class RpnExpressionBase
{
    private readonly double[] assignTo = new double[26];

    /// <exception cref="ExpressionException">The expression is malformed or can't be evaluated.</exception>
    /// <exception cref="ArgumentException">A quote stands alone.</exception>
    /// <exception cref="OverflowException">A number is too large for "&amp;", "|" or "^".</exception>
    public virtual string Eval(ITokeniser tokeniser, string expressionText) => string.IsNullOrEmpty(expressionText)
        ? ""
        : RpnEval(Parser.ParseExpression(tokeniser, expressionText)).StrValue;

    /// <summary>The text of a named value. Without one, single letters are variables and other names 0.</summary>
    public virtual string? GetIdentifier(string id) => null;

    public virtual RpnOperand RpnEval(IReadOnlyList<RpnElement> elements)
    {
        var stack = new Stack<RpnOperand>();
        int position = 0;
        while (position < elements.Count)
        {
            switch (elements[position++])
            {
                case RpnFunction function:
                    var args = new RpnOperand[function.ArgCount];
                    // The last argument lies on top, so the array is filled from the back:
                    // pow(2,3) puts 3 in args[1].
                    for (int i = args.Length - 1; i >= 0; i--)
                        args[i] = Pop("function", function);
                    stack.Push(EvalFunction(function, args));
                    break;
                case RpnOperator { Type: ElementType.CondTrue } condition:
                    // Only 0 is false here, so "2 ? 5 : 6" gives 5 although "2 && 1" gives 0.
                    if (Pop("operator", condition).NumValue == 0)
                        position = condition.CondGoto;
                    break;
                case RpnOperator { Type: ElementType.CondFalse } branchEnd:
                    // Reached at the end of a true branch; popping and pushing back changes
                    // nothing but fails on an empty stack.
                    stack.Push(Pop("operator", branchEnd));
                    position = branchEnd.CondGoto;
                    break;
                case RpnOperator { IsMonadic: true } prefix:
                    // The 0 serves as the left side, which makes "-5" into 0 - 5.
                    stack.Push(EvalOperator(prefix, new(0), Pop("operator", prefix)));
                    break;
                case RpnOperator op:
                    string kind = op.Type == ElementType.Assignment ? "assignment" : "operator";
                    // The right side was pushed last and so comes off first.
                    var right = Pop(kind, op);
                    stack.Push(EvalOperator(op, Pop(kind, op), right));
                    break;
                case var value:
                    stack.Push(EvalValue((RpnToken)value));
                    break;
            }
        }

        // Exactly one operand may be left: blanks alone leave none and "(1)(2)" leaves two, and
        // both fail.
        return stack.Count == 1 ? stack.Pop() : throw StackError("result", "");

        RpnOperand Pop(string kind, RpnElement element) =>
            stack.TryPop(out var operand) ? operand : throw StackError(kind, element.StrValue);
    }

    private static ExpressionException StackError(string kind, string value) =>
        new($"Insufficiant operands on stack for {kind}: {value}");

    /// <summary>
    /// Gives 0 to 25 and ignores case; callers must test for an ASCII letter first.
    /// </summary>
    private static int VariableIndex(string name) => char.ToLowerInvariant(name[0]) - 'a';

    private RpnOperand EvalValue(RpnToken token) => token.Type switch
    {
        ElementType.Null => new(double.NaN),
        ElementType.Constant => new(token.Constant),
        ElementType.Identifier => EvalIdentifier(token.StrValue),
        _ => new(token.StrValue),
    };

    private RpnOperand EvalIdentifier(string name)
    {
        // Comes first, so GetIdentifier can't replace pi.
        if (name.Equals("pi", StringComparison.OrdinalIgnoreCase))
            return new(System.Math.PI) { FieldName = name };

        // An empty text counts as no value, and the name is then read as a variable or 0.
        if (GetIdentifier(name) is { Length: > 0 } text)
            return new(text) { FieldName = name };

        bool isVariable = name.Length == 1 && char.IsAsciiLetter(name[0]);
        return new(isVariable ? assignTo[VariableIndex(name)] : 0) { FieldName = name };
    }
}

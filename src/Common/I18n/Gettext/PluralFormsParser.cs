using static Common.I18n.GettextUtility.PluralFormsToken.Type;

namespace Common.I18n.GettextUtility;

/// <summary>
/// Reads a plural rule from the weakest operator to the strongest. Only "&amp;&amp;", "||" and "? :" form chains; of the
/// others one stands on a level, so "n%100%10" is refused.
/// </summary>
/// <remarks>Each level gives null for a text that breaks its rule.</remarks>
public sealed class PluralFormsParser(PluralFormsScanner scanner)
{
    /// <returns>False if the text is no rule; the calculator then stays as it is.</returns>
    public bool Parse(PluralFormsCalculator calculator)
    {
        if (!Skip(Nplurals, Assign) || Take(Number) is not { } count || !Skip(Semicolon, Plural, Assign)
            || Expression() is not { } plural || !Skip(Semicolon, Eof))
        {
            return false;
        }

        calculator.Init(count.Token.Number, plural);
        return true;
    }

    private static PluralFormsNode? Join(PluralFormsNode operation, params ReadOnlySpan<PluralFormsNode?> operands)
    {
        for (int i = 0; i < operands.Length; i++)
        {
            if (operands[i] is null)
                return null;
            operation.SetNode(i, operands[i]);
        }

        return operation;
    }

    /// <summary>Passes the next token if it is one of these.</summary>
    private PluralFormsNode? Take(params ReadOnlySpan<PluralFormsToken.Type> types)
    {
        var token = scanner.Token;
        if (!types.Contains(token.TokenType))
            return null;

        scanner.NextToken();
        return new(token);
    }

    /// <summary>Whether all of these follow, in this order.</summary>
    private bool Skip(params PluralFormsToken.Type[] types) => types.All(type => Take(type) is not null);

    private PluralFormsNode? Expression()
    {
        var condition = LogicalOrExpression();
        return Take(Question) is { } choice ? Join(choice, condition, Expression(), Skip(Colon) ? Expression() : null) : condition;
    }

    private PluralFormsNode? LogicalOrExpression() => Binary(LogicalAndExpression, LogicalOrExpression, LogicalOr);

    private PluralFormsNode? LogicalAndExpression() => Binary(EqualityExpression, LogicalAndExpression, LogicalAnd);

    private PluralFormsNode? EqualityExpression() => Binary(RelationalExpression, RelationalExpression, Equal, NotEqual);

    private PluralFormsNode? RelationalExpression() =>
        Binary(MultiplicativeExpression, MultiplicativeExpression, Greater, GreaterOrEqual, Less, LessOrEqual);

    private PluralFormsNode? MultiplicativeExpression() => Binary(PmExpression, PmExpression, Reminder);

    private PluralFormsNode? PmExpression() =>
        Take(Number, N) ?? (Skip(LeftBracket) && Expression() is { } inner && Skip(RightBracket) ? inner : null);

    private PluralFormsNode? Binary(
        Func<PluralFormsNode?> readLeft, Func<PluralFormsNode?> readRight, params ReadOnlySpan<PluralFormsToken.Type> operators)
    {
        var left = readLeft();
        return Take(operators) is { } operation ? Join(operation, left, readRight()) : left;
    }
}

namespace Common.I18n.GettextUtility;

/// <summary>
/// Reads a plural rule from the weakest operator to the strongest. Only "&amp;&amp;", "||" and "? :" form chains; of the
/// others one stands on a level, so "n%100%10" is refused.
/// </summary>
internal sealed class PluralFormsParser(PluralFormsScanner scanner)
{
    /// <exception cref="FormatException">The text is no rule.</exception>
    public PluralFormsCalculator Parse()
    {
        Expect("nplurals");
        Expect("=");
        int nplurals = scanner.Number ?? throw Unexpected();
        scanner.NextToken();
        Expect(";");
        Expect("plural");
        Expect("=");
        var plural = Expression();
        Expect(";");
        return scanner.Token == "" ? new(nplurals, plural) : throw Unexpected();
    }

    private static long Truth(bool value) => value ? 1 : 0;

    private bool Take(string token)
    {
        if (scanner.Token != token)
            return false;

        scanner.NextToken();
        return true;
    }

    private void Expect(string token)
    {
        if (!Take(token))
            throw Unexpected();
    }

    private FormatException Unexpected() => new($"Plural rule: unexpected \"{scanner.Token}\"");

    private Func<long, long> Expression()
    {
        var condition = LogicalOrExpression();
        if (!Take("?"))
            return condition;

        var first = Expression();
        Expect(":");
        var second = Expression();
        return n => condition(n) != 0 ? first(n) : second(n);
    }

    private Func<long, long> LogicalOrExpression()
    {
        var left = LogicalAndExpression();
        if (!Take("||"))
            return left;

        var right = LogicalOrExpression();
        return n => Truth(left(n) != 0 || right(n) != 0);
    }

    private Func<long, long> LogicalAndExpression()
    {
        var left = EqualityExpression();
        if (!Take("&&"))
            return left;

        var right = LogicalAndExpression();
        return n => Truth(left(n) != 0 && right(n) != 0);
    }

    private Func<long, long> EqualityExpression()
    {
        var left = RelationalExpression();
        bool isEqual = Take("==");
        if (!isEqual && !Take("!="))
            return left;

        var right = RelationalExpression();
        return n => Truth((left(n) == right(n)) == isEqual);
    }

    private Func<long, long> RelationalExpression()
    {
        var left = MultiplicativeExpression();
        string? comparison = scanner.Token;
        if (comparison is not (">" or ">=" or "<" or "<="))
            return left;

        scanner.NextToken();
        var right = MultiplicativeExpression();
        return comparison switch
        {
            ">" => n => Truth(left(n) > right(n)),
            ">=" => n => Truth(left(n) >= right(n)),
            "<" => n => Truth(left(n) < right(n)),
            _ => n => Truth(left(n) <= right(n)),
        };
    }

    private Func<long, long> MultiplicativeExpression()
    {
        var left = PmExpression();
        if (!Take("%"))
            return left;

        var right = PmExpression();
        return n => right(n) is not 0 and var divisor ? left(n) % divisor : 0;
    }

    private Func<long, long> PmExpression()
    {
        if (scanner.Number is { } number)
        {
            scanner.NextToken();
            return _ => number;
        }

        if (Take("n"))
            return n => n;

        Expect("(");
        var inner = Expression();
        Expect(")");
        return inner;
    }
}

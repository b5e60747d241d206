namespace Common.Expression;

/// <summary>Turns an expression into reverse Polish notation, with jumps over the branches not taken.</summary>
public static class Parser
{
    public static IReadOnlyList<RpnElement> ParseExpression(ITokeniser tokeniser, string expression)
    {
        var control = new RpnCtrl(tokeniser, expression);
        foreach (var token in tokeniser.Tokenise(expression))
            control.Take(token);

        return control.Finish();
    }
}

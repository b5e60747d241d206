/*
 * Orders the tokens of one expression with two stores: rpnExpr, the output, and opcStack, what
 * still waits. Take must get the tokens in the order of the text; Finish, called after the last,
 * empties the stack and hands out the list. Conditions become two jumps, whose CondGoto is an
 * index into the output, filled in once that place is known.
 */
namespace Common.Expression;

/// <summary>
/// Values go straight to the output; operators, brackets and conditions wait until what belongs to them is complete.
/// </summary>
internal sealed class RpnCtrl(ITokeniser tokeniser, string expression)
{
    private readonly Stack<Waiting> opcStack = new();
    private readonly List<RpnElement> rpnExpr = [];
    private ElementType last;

    public void Take(RpnToken token)
    {
        switch (token.Type)
        {
            case ElementType.Literal or ElementType.HexLiteral or ElementType.UCLiteral:
            case ElementType.Identifier or ElementType.Constant:
                rpnExpr.Add(token);
                break;
            case ElementType.Function or ElementType.GroupStart or ElementType.Assignment:
                // Nothing is popped for an assignment, so "x := y := 5" sets y first and then x.
                opcStack.Push(new(token));
                break;
            case ElementType.Operator:
                PopStronger(token);
                opcStack.Push(new(token));
                break;
            case ElementType.CondTrue:
                PopStronger(token);
                opcStack.Push(new(token, AddJump(token)));
                break;
            case ElementType.CondFalse:
                StartFalseBranch(token);
                break;
            case ElementType.Argument:
                EndArgument();
                break;
            case ElementType.GroupEnd:
                EndGroup();
                break;
            default:
                throw new ExpressionException($"Unknown Token type: {token}");
        }

        last = token.Type;
    }

    public IReadOnlyList<RpnElement> Finish()
    {
        while (opcStack.TryPop(out var top))
        {
            switch (top.Token.Type)
            {
                case ElementType.GroupStart:
                    throw UnmatchedParentheses();
                case ElementType.CondTrue:
                    throw new ExpressionException("False condidtion missing from condition expression");
                default:
                    Add(top);
                    break;
            }
        }

        return rpnExpr;
    }

    private void PopStronger(RpnToken token)
    {
        // Equal precedence pops too, unless the new operator is right-associative: "8-3-2" becomes
        // (8-3)-2. Nothing tests for brackets here, so their tokens must rank below the operators.
        while (opcStack.TryPeek(out var top)
            && (top.Token.Precedence > token.Precedence
                || (top.Token.Precedence == token.Precedence && !token.IsRightAssociative)))
        {
            Add(opcStack.Pop());
        }
    }

    // The true branch ends with a jump over the false one, whose end is known when the colon leaves the stack.
    private void StartFalseBranch(RpnToken colon)
    {
        // Also finishes an inner condition: in "a ? b ? 1 : 2 : 3" the second colon pops the first
        // and stops at the outer question mark.
        while (opcStack.TryPeek(out var top) && !top.IsGroup && top.Token.Type != ElementType.CondTrue)
            Add(opcStack.Pop());

        if (!opcStack.TryPop(out var question) || question.Jump is not { } toFalseBranch)
            throw new ExpressionException("True condition missing from conditional expression");

        // This jump must go out before Count is read. "a ? 1 : 2" gives a, ?, 1, :, 2; the
        // question mark jumps to index 4, the 2, and the colon later to 5, the end.
        opcStack.Push(new(colon, AddJump(colon)));
        toFalseBranch.CondGoto = rpnExpr.Count;
    }

    private void EndArgument()
    {
        // With a function on the stack PopToGroup stops at an entry, so Peek below can't meet an
        // empty stack.
        if (!opcStack.Any(waiting => waiting.Token.Type == ElementType.Function))
            throw new ExpressionException("No matching Function token for Argument token");

        PopToGroup();
        var function = opcStack.Peek();
        if (function.Token.Type != ElementType.Function)
            throw new ExpressionException("No matching function for argument");

        // Keeps the operands in step with the count: "f(,2)" needs something to pop for its first
        // argument.
        if (IsArgumentEmpty)
            rpnExpr.Add(new RpnToken("", ElementType.Null));

        function.ArgCount++;
    }

    private void EndGroup()
    {
        PopToGroup();
        if (!opcStack.TryPop(out var group))
            throw UnmatchedParentheses();

        // Commas are counted as they come and the last argument here: "max(1,2)" has 1 + 1, "f()"
        // has 0. A plain bracket leaves nothing in the output.
        if (group.Token.Type == ElementType.Function)
            rpnExpr.Add(new RpnFunction(group.Token.StrValue, IsArgumentEmpty ? group.ArgCount : group.ArgCount + 1));
    }

    private bool IsArgumentEmpty => last is ElementType.Function or ElementType.Argument;

    private void PopToGroup()
    {
        // Leaves the opening bracket on the stack for the caller; without one the stack ends up
        // empty.
        while (opcStack.TryPeek(out var top) && !top.IsGroup)
        {
            if (top.Token.Type == ElementType.CondTrue)
                throw new ExpressionException("False condition missing from conditional expression");

            Add(opcStack.Pop());
        }
    }

    private void Add(Waiting waiting)
    {
        // A waiting colon already has its jump in the output; only the end of its false branch was
        // open.
        if (waiting.Jump is { } overFalseBranch)
            overFalseBranch.CondGoto = rpnExpr.Count;
        else
            rpnExpr.Add(tokeniser.CreateOperator(waiting.Token));
    }

    private RpnOperator AddJump(RpnToken token)
    {
        var jump = tokeniser.CreateOperator(token);
        rpnExpr.Add(jump);
        return jump;
    }

    private ExpressionException UnmatchedParentheses() => new($"Unmatched perentheses: {expression}");

    /// <summary>
    /// A class, so that EndArgument can raise ArgCount of an entry while it lies on the stack.
    /// </summary>
    private sealed class Waiting(RpnToken token, RpnOperator? jump = null)
    {
        public RpnToken Token => token;

        public RpnOperator? Jump => jump;

        public int ArgCount { get; set; }

        public bool IsGroup => token.Type is ElementType.Function or ElementType.GroupStart;
    }
}

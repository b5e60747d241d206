/*
 * Forms the tree of a parsed plural rule and computes it for a count. PluralFormsParser fills the
 * operand slots through SetNode; Evaluate then goes down from the root, each node combining what
 * its operands give. Truth values are the numbers 1 and 0, so a comparison can itself be the
 * plural form.
 */
using static Common.I18n.GettextUtility.PluralFormsToken.Type;

namespace Common.I18n.GettextUtility;

/// <summary>A part of a plural rule: a number, the count, or an operator with its operands from left to right.</summary>
public sealed class PluralFormsNode(PluralFormsToken token)
{
    public const int NodesCount = 3;

    private readonly PluralFormsNode?[] nodes = new PluralFormsNode?[NodesCount];

    public PluralFormsToken Token => token;

    public IReadOnlyList<PluralFormsNode?> Nodes => nodes;

    /// <summary>Visits each node before and after those below it.</summary>
    public static void IterateNodes(PluralFormsNode node, Action<PluralFormsNode> actionBefore, Action<PluralFormsNode> actionAfter)
    {
        actionBefore(node);
        // OfType passes over empty slots, so the actions get no null for a missing operand.
        foreach (var child in node.nodes.OfType<PluralFormsNode>())
            IterateNodes(child, actionBefore, actionAfter);
        actionAfter(node);
    }

    public PluralFormsNode? Node(int i) => i is >= 0 and < NodesCount ? nodes[i] : null;

    public void SetNode(int i, PluralFormsNode? n)
    {
        // An index outside 0 to 2 is ignored here, just as Node answers it with null.
        if (i is >= 0 and < NodesCount)
            nodes[i] = n;
    }

    /// <summary>Takes the operand out of its slot.</summary>
    public PluralFormsNode? ReleaseNode(int i)
    {
        var released = Node(i);
        SetNode(i, null);
        return released;
    }

    public long Evaluate(long n)
    {
        // Both operands are computed before the operator is looked at, so "&&" and "||" do not
        // stop early; an empty slot counts as 0.
        long left = nodes[0]?.Evaluate(n) ?? 0, right = nodes[1]?.Evaluate(n) ?? 0;
        // With n = 5 the rule "n != 1" gives Truth(5 != 1) = 1. A remainder by zero gives 0
        // instead of an exception, and the third slot is computed only when a condition is 0.
        return token.TokenType switch
        {
            Number => token.Number,
            N => n,
            Equal => Truth(left == right),
            NotEqual => Truth(left != right),
            Greater => Truth(left > right),
            GreaterOrEqual => Truth(left >= right),
            Less => Truth(left < right),
            LessOrEqual => Truth(left <= right),
            Reminder => right == 0 ? 0 : left % right,
            LogicalAnd => Truth(left != 0 && right != 0),
            LogicalOr => Truth(left != 0 || right != 0),
            Question => left != 0 ? right : nodes[2]?.Evaluate(n) ?? 0,
            _ => 0,
        };
    }

    public override string ToString() => $"[Node: Token={token}]";

    private static long Truth(bool value) => value ? 1 : 0;
}

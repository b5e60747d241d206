/*
 * Keeps child nodes in order and makes itself their parent, which DecoratorContinue reads to
 * choose its answer.
 */
namespace Common.Tree;

public abstract class GroupComposite<T> : Composite<T>
{
    protected GroupComposite(params Composite<T>?[] children)
    {
        Children = children;
        foreach (var child in children)
        {
            // Choice passes null for a branch it lacks.
            if (child is not null)
                child.Parent = this;
        }
    }

    /// <summary>For nodes that set no parents.</summary>
    private protected GroupComposite() => Children = [];

    public Composite<T>?[] Children { get; internal set; }
}

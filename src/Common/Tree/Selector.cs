namespace Common.Tree;

/// <summary>A group that goes on to its next child after a failure; see <see cref="DecoratorContinue{T}"/>.</summary>
public abstract class Selector<T> : GroupComposite<T>
{
    protected Selector(params Composite<T>?[] children) : base(children) { }

    private protected Selector() { }
}

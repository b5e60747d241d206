using Common.Tree.Base;

namespace Common.Tree;

/// <summary>
/// A node of a behaviour tree. A tick ends at once, with success or failure; nothing is remembered until the next one,
/// so that one tree serves any number of contexts and threads.
/// </summary>
/// <typeparam name="T">The context: all that a tick needs.</typeparam>
public abstract class Composite<T> : CompositeBase
{
    /// <summary>
    /// Set only by a group's constructor. A node object that stands in two groups belongs to the one made last.
    /// </summary>
    public Composite<T>? Parent { get; internal set; }

    public RunStatus Tick(T context) => Execute(context);

    protected abstract RunStatus Execute(T context);
}

/*
 * Tries children in the order given, so earlier ones take precedence and those after the first
 * success are not ticked.
 */
namespace Common.Tree;

/// <summary>Ticks its children up to the first success.</summary>
public class PrioritySelector<T>(params Composite<T>[] children) : Selector<T>(children)
{
    protected override RunStatus Execute(T context)
    {
        foreach (var child in Children)
        {
            if (child!.Tick(context) == RunStatus.Success)
                return RunStatus.Success;
        }

        // Also reached without any children, so an empty selector fails.
        return RunStatus.Failure;
    }
}

/// <inheritdoc/>
public class PrioritySelector(params Composite<object>[] children) : PrioritySelector<object>(children);

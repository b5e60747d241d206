/*
 * Relies on the order of the children: a later one runs only after each earlier one has succeeded,
 * and an empty sequence succeeds.
 */
namespace Common.Tree;

/// <summary>Ticks its children up to the first failure.</summary>
public class Sequence<T> : GroupComposite<T>
{
    public Sequence(params Composite<T>[] children) : base(children) { }

    /// <summary>
    /// MultiplexSequence comes this way and fills Children itself, so its nodes get no parent from
    /// it.
    /// </summary>
    private protected Sequence() { }

    protected override RunStatus Execute(T context)
    {
        foreach (var child in Children)
        {
            if (child!.Tick(context) == RunStatus.Failure)
                return RunStatus.Failure;
        }

        return RunStatus.Success;
    }
}

/// <inheritdoc/>
public class Sequence(params Composite<object>[] children) : Sequence<object>(children);

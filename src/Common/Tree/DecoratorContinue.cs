namespace Common.Tree;

/// <summary>
/// Ticks its child if the test holds, and always answers so that the group it stands in goes on to the next child.
/// </summary>
/// <remarks>It must stand directly in the group: under another node it has no parent and succeeds.</remarks>
public class DecoratorContinue<T>(Func<T, bool>? test, Composite<T>? child) : Composite<T>
{
    public DecoratorContinue(Composite<T>? child) : this(null, child) { }

    protected virtual bool CanRun(T context) => true;

    protected override RunStatus Execute(T context)
    {
        if (CanRun(context) && (test is null || test(context)))
            child?.Tick(context);

        return Parent is Selector<T> ? RunStatus.Failure : RunStatus.Success;
    }
}

/// <inheritdoc/>
public class DecoratorContinue(Func<object, bool>? test, Composite<object>? child)
    : DecoratorContinue<object>(test, child)
{
    public DecoratorContinue(Composite<object>? child) : this(null, child) { }
}

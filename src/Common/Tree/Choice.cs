namespace Common.Tree;

/// <summary>Ticks one of two children by the test, and succeeds whatever it answers.</summary>
public class Choice<T>(Func<T, bool>? test, Composite<T>? childSuccess, Composite<T>? childFailure = null)
    : GroupComposite<T>(childSuccess, childFailure)
{
    protected override RunStatus Execute(T context)
    {
        int index = test is not null && test(context) ? 0 : 1;
        if (index < Children.Length)
            Children[index]?.Tick(context);
        return RunStatus.Success;
    }
}

/// <inheritdoc/>
public class Choice(Func<object, bool>? test, Composite<object>? childSuccess, Composite<object>? childFailure = null)
    : Choice<object>(test, childSuccess, childFailure);

namespace Common.Tree;

/// <summary>Answers as its child does if the test holds, and else fails.</summary>
public class Decorator<T>(Func<T, bool>? test, Composite<T>? child) : Composite<T>
{
    public Decorator(Composite<T>? child) : this(null, child) { }

    /// <summary>Asked when no test was given.</summary>
    protected virtual bool CanRun(T context) => true;

    protected override RunStatus Execute(T context)
    {
        if (!(test?.Invoke(context) ?? CanRun(context)))
            return RunStatus.Failure;

        return child?.Tick(context) ?? RunStatus.Success;
    }
}

/// <inheritdoc/>
public class Decorator(Func<object, bool>? test, Composite<object>? child) : Decorator<object>(test, child)
{
    public Decorator(Composite<object>? child) : this(null, child) { }
}

namespace Common.Tree;

/// <summary>Succeeds if the test holds, whatever its child answers.</summary>
public class Condition<T>(Func<T, bool>? test, Composite<T>? child = null) : Composite<T>
{
    protected override RunStatus Execute(T context)
    {
        if (test is null || !test(context))
            return RunStatus.Failure;

        child?.Tick(context);
        return RunStatus.Success;
    }
}

/// <inheritdoc/>
public class Condition(Func<object, bool>? test, Composite<object>? child = null) : Condition<object>(test, child);

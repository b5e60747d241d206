namespace Common.Tree;

/// <summary>Runs an action if the test holds, and succeeds either way.</summary>
public class TreeAction<T>(Func<T, bool>? test, Action<T>? action) : Composite<T>
{
    public TreeAction() : this(null, null) { }

    public TreeAction(Action<T>? action) : this(null, action) { }

    /// <summary>What a node without an action does.</summary>
    protected virtual RunStatus Run(T context) => RunStatus.Failure;

    protected override RunStatus Execute(T context)
    {
        if (action is null)
            return Run(context);

        if (test is null || test(context))
            action(context);
        return RunStatus.Success;
    }
}

/// <inheritdoc/>
public class TreeAction(Action<object>? action = null) : TreeAction<object>(action);

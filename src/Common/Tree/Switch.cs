/*
 * Execute lets RunSwitch choose a branch by the statement's value, ticks it and passes its answer
 * on. The arguments are tried in order, then the default branch. A switch without a statement, or
 * with neither arguments nor default, raises CompositeException when it is ticked, not when it is
 * built.
 */
namespace Common.Tree;

/// <summary>Answers as the branch does that stands for the statement's value.</summary>
public class Switch<T, TSwitch>(
    Func<T, TSwitch>? statement, Composite<T>? defaultBranch, params SwitchArgument<T, TSwitch>[]? arguments)
    : Composite<T>
{
    public Switch(Func<T, TSwitch>? statement, params SwitchArgument<T, TSwitch>[]? arguments)
        : this(statement, null, arguments)
    {
    }

    protected Func<T, TSwitch>? Statement { get; } = statement;

    protected SwitchArgument<T, TSwitch>[]? Arguments { get; } = arguments;

    protected Composite<T>? Default { get; set; } = defaultBranch;

    protected override RunStatus Execute(T context)
    {
        // Null means that no argument matched and there is no default.
        var branch = RunSwitch(context)
            ?? throw new NotSupportedException("No valid statement was found to match the switch value.");
        return branch.Tick(context);
    }

    protected Composite<T>? RunSwitch(T context)
    {
        // Only a null array counts here; an empty one without a default gets past and ends in
        // Execute's NotSupportedException.
        if (Arguments is null && Default is null)
        {
            throw new CompositeException(
                "Switch statement has no arguments, and no default statement. Can not run.");
        }

        if (Statement is null)
            throw new CompositeException("Switch statement is null.");

        var value = Statement(context);
        foreach (var argument in Arguments ?? [])
        {
            // The first match wins if two arguments share a value; the default comparer also lets
            // a null value match a null RequiredValue.
            if (EqualityComparer<TSwitch>.Default.Equals(argument.RequiredValue, value))
                return argument.Branch;
        }

        return Default;
    }
}

/// <inheritdoc/>
public class Switch<TSwitch>(
    Func<object, TSwitch>? statement,
    Composite<object>? defaultBranch,
    params SwitchArgument<object, TSwitch>[]? arguments)
    : Switch<object, TSwitch>(statement, defaultBranch, arguments)
{
    public Switch(Func<object, TSwitch>? statement, params SwitchArgument<object, TSwitch>[]? arguments)
        : this(statement, null, arguments)
    {
    }
}

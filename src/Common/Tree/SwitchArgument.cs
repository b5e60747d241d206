namespace Common.Tree;

/// <summary>One branch of a switch, and the value that leads to it.</summary>
public class SwitchArgument<T, TValue>(TValue? requiredValue, Composite<T> branch)
{
    /// <summary>For the default value: nothing, or 0.</summary>
    public SwitchArgument(Composite<T> branch) : this(default, branch) { }

    public Composite<T> Branch { get; } = branch;

    public TValue? RequiredValue { get; } = requiredValue;
}

namespace Vorn.Scenic;

/// <summary>Makes a public static method of this assembly a command of the developer console.</summary>
/// <param name="commandParams">Sample parameters, which completions show.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ConsoleCommandAttribute(string commandName, string commandParams = "") : Attribute
{
    public string CommandName => commandName;

    public string CommandParams => commandParams;
}

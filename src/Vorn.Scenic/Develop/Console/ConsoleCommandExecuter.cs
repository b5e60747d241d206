using System.Reflection;

namespace Vorn.Scenic;

/// <summary>Runs what a developer has typed, and remembers it.</summary>
public sealed class ConsoleCommandExecuter(ConsoleParameterParserExecuter parser)
    : IConsoleCommandExecuter, IConsoleCommandList, IConsoleCommandHistory
{
    private readonly List<string> commandHistory = [];
    private readonly ConsoleCommandList commandList = new();

    public IReadOnlyList<string> CommandHistory => commandHistory;

    public bool Execute(string? input) => Execute(input, out _);

    /// <summary>A failure of the command itself is thrown on.</summary>
    /// <param name="result">The line for the log.</param>
    /// <returns>Whether the command has run.</returns>
    public bool Execute(string? input, out string result)
    {
        if (string.IsNullOrEmpty(input))
            return Refuse("Command is empty.", out result);

        string[] words = input.Split(' ');
        if (!commandList.Commands.TryGetValue(words[0], out var command))
            return Refuse($"Can't find command {words[0]}.", out result);

        var parameters = command.MethodInfo.GetParameters();
        if (parameters.Length != words.Length - 1)
            return Refuse($"Wrong parameter count for command {command.Name}.", out result);

        object?[] values = [.. parameters.Select(parameter => parser.Parse(parameter.ParameterType, words[parameter.Position + 1]))];
        if (Array.IndexOf(values, null) >= 0)
            return Refuse($"] Invalid parameter for command {command.Name}.", out result);

        command.MethodInfo.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null);
        commandHistory.Insert(0, input);
        result = $"] {input}";
        return true;
    }

    public string GetNearestAutoComplete(string input) => commandList.GetNearestAutoComplete(input);

    public IReadOnlyList<ConsoleCommand> GetAutocompleteList(string input) => commandList.GetAutocompleteList(input);

    private static bool Refuse(string reason, out string result)
    {
        result = reason;
        return false;
    }
}

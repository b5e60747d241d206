namespace Vorn.Scenic;

/// <summary>All commands as they are declared, except that a name stands before those that begin with it.</summary>
public sealed class ConsoleCommandList : IConsoleCommandList
{
    private readonly OrderedDictionary<string, ConsoleCommand> commands = [];

    /// <exception cref="ArgumentException">Two commands have the same name.</exception>
    public ConsoleCommandList()
    {
        foreach (var (mark, method) in MarkedMethods.Find<ConsoleCommandAttribute>())
        {
            string name = mark.CommandName;
            int place = commands.Keys.TakeWhile(known => !known.StartsWith(name, StringComparison.Ordinal)).Count();
            commands.Insert(place, name, new(name, mark.CommandParams, method));
        }
    }

    public IReadOnlyDictionary<string, ConsoleCommand> Commands => commands;

    public IReadOnlyList<ConsoleCommand> GetAutocompleteList(string input) => input.Length == 0
        ? []
        : [.. commands.Values.Where(command => command.Name.StartsWith(input, StringComparison.CurrentCultureIgnoreCase))];

    public string GetNearestAutoComplete(string input)
    {
        if (GetAutocompleteList(input) is not [{ Name: var first }, ..] matches)
            return input;

        int shared = matches.Min(match => match.Name.AsSpan().CommonPrefixLength(first));
        return shared < input.Length ? input : first[..shared];
    }
}

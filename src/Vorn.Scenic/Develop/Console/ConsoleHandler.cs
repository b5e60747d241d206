namespace Vorn.Scenic;

/// <summary>What the console's window and its scripts talk to.</summary>
public sealed class ConsoleHandler(ConsoleParameterParserExecuter parser)
    : IConsoleCommandExecuter, IConsoleCommandList, IConsoleCommandHistory
{
    private readonly ConsoleLogger logger = ConsoleLogger.Instance;
    private readonly ConsoleCommandExecuter commandExecuter = new(parser);

    public ConsoleHandler()
        : this(ConsoleParameterParserExecuter.Instance)
    {
    }

    public static ConsoleHandler Instance => field ??= new();

    public IReadOnlyList<string> CommandHistory => commandExecuter.CommandHistory;

    /// <inheritdoc cref="ConsoleLogger.Logs"/>
    public List<ConsoleLog> LogEntries => logger.Logs;

    /// <returns>Always true: the log tells how it went.</returns>
    public bool Execute(string? input)
    {
        bool hasRun = commandExecuter.Execute(input, out string result);
        logger.Log(result, "", hasRun ? ConsoleLogType.InternalInfo : ConsoleLogType.InternalError);
        return true;
    }

    public string GetNearestAutoComplete(string input) => commandExecuter.GetNearestAutoComplete(input);

    public IReadOnlyList<ConsoleCommand> GetAutocompleteList(string input) => commandExecuter.GetAutocompleteList(input);
}

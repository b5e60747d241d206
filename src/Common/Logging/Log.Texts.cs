using System.Collections;

namespace Common.Logging;

public static partial class Log
{
    /// <summary>Logs values with their types, for a look at them while developing.</summary>
    public static void Dump(params object?[] values) =>
        Logger.Log(Level.Debug, string.Join('\n', values.Select(Describe)));

    /// <summary>One line: what went wrong, and the first place of the game's own that it went through.</summary>
    public static string FormatException(Exception failure)
    {
        if (failure.StackTrace is null)
            return failure.Message;

        while (failure.InnerException is { } cause)
            failure = cause;

        string? place = (failure.StackTrace ?? "").Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries)
            .FirstOrDefault(line => !line.TrimStart().StartsWith("at System", StringComparison.Ordinal));
        return place is null ? failure.ToString() : $"{failure.Message} [...]{place}[...]";
    }

    private static string Describe(object? value) => value switch
    {
        null => "NULL",
        IDictionary map => string.Concat(map.Keys.Cast<object>().Select(key => $"# {key}:{map[key]} #")),
        IList list => string.Concat(list.Cast<object?>().Select(item => $"# {item} #")),
        _ => $"# {value.GetType().Name}:{value} #",
    };
}

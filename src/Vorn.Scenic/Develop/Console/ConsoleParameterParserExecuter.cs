using System.Reflection;

namespace Vorn.Scenic;

/// <summary>Makes the parameters of commands of their words.</summary>
public sealed class ConsoleParameterParserExecuter
{
    private readonly Dictionary<Type, MethodInfo> parameterParseMethods =
        MarkedMethods.Find<ConsoleParameterParserAttribute>().ToDictionary(parser => parser.Mark.CommandType, parser => parser.Method);

    public static ConsoleParameterParserExecuter Instance => field ??= new();

    /// <returns>Null if the type has no parser, or the word is none of its values.</returns>
    public object? Parse(Type parameterType, string value) => parameterParseMethods.GetValueOrDefault(parameterType)?.Invoke(null, [value]);
}

namespace Vorn.Scenic;

public sealed record ConsoleLog(string LogString, string StackTrace, ConsoleLogType LogType = ConsoleLogType.Info)
{
    public override string ToString() => $"{LogString}\n\n{StackTrace}";
}

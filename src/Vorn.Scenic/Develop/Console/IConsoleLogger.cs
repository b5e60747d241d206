namespace Vorn.Scenic;

public interface IConsoleLogger
{
    void Log(string logString, string stackTrace, ConsoleLogType logType);
}

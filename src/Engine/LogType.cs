namespace Engine;

/// <summary>The kind of a message of the platform; see <see cref="Application.Report"/>.</summary>
public enum LogType
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}

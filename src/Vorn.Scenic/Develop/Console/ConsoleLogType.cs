namespace Vorn.Scenic;

[Flags]
public enum ConsoleLogType
{
    None = 0,
    Debug = 1,
    Info = 2,
    Warning = 4,
    Error = 8,

    /// <summary>A command has run.</summary>
    InternalInfo = 16,

    /// <summary>An input was refused.</summary>
    InternalError = 32,
    All = 63,
}

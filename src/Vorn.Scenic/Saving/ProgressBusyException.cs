namespace Vorn.Scenic;

/// <summary>A save can't be opened now: another program holds it, or reading it is not permitted. It may well be sound.</summary>
public sealed class ProgressBusyException(Exception cause) : IOException(cause.Message, cause);

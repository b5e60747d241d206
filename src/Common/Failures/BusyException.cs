namespace Common;

/// <summary>An operation is refused because another one is running.</summary>
public class BusyException : Exception
{
    public BusyException() { }

    public BusyException(string message) : base(message) { }

    public BusyException(string message, Exception? cause) : base(message, cause) { }
}

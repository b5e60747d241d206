namespace Common;

/// <summary>A text could not be parsed.</summary>
public class ParseException : Exception
{
    public ParseException() { }

    public ParseException(string message) : base(message) { }

    public ParseException(string message, Exception? cause) : base(message, cause) { }
}

/*
 * Derives from MathException, so a handler for that type catches this failure too.
 */
namespace Common.Math;

/// <summary>A text holds no vector.</summary>
public class ParseException : MathException
{
    public ParseException() { }

    public ParseException(string message) : base(message) { }

    public ParseException(string message, Exception? cause) : base(message, cause) { }
}

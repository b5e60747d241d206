namespace Common.Expression;

/// <summary>An expression is malformed or can't be evaluated.</summary>
public sealed class ExpressionException : Exception
{
    public ExpressionException() { }

    public ExpressionException(string message) : base(message) { }

    public ExpressionException(string message, Exception? cause) : base(message, cause) { }
}

namespace Common.Expression;

/// <summary>An expression is malformed or can't be evaluated.</summary>
public sealed class ExpressionException : ApplicationException
{
    public ExpressionException()
    {
    }

    public ExpressionException(string message)
        : base(message)
    {
    }

    public ExpressionException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}

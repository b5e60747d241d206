namespace Common.Math;

public class MathException : ApplicationException
{
    public MathException()
    {
    }

    public MathException(string message)
        : base(message)
    {
    }

    public MathException(string message, Exception innerException)
        : base(message, innerException)
    {
    }
}

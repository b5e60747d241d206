namespace Common.Math;

/// <summary>Something goes wrong with numbers or vectors.</summary>
public class MathException : Exception
{
    public MathException() { }

    public MathException(string message) : base(message) { }

    public MathException(string message, Exception? cause) : base(message, cause) { }
}

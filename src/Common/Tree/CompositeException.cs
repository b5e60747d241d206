namespace Common.Tree;

/// <summary>A tree is built in a way that can't be run.</summary>
public class CompositeException : Exception
{
    public CompositeException() { }

    public CompositeException(string message) : base(message) { }

    public CompositeException(string message, Exception? cause) : base(message, cause) { }
}

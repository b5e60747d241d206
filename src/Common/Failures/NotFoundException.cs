namespace Common;

/// <summary>Something that was looked up does not exist.</summary>
public class NotFoundException : Exception
{
    public NotFoundException() { }

    public NotFoundException(string message) : base(message) { }

    public NotFoundException(string message, Exception? cause) : base(message, cause) { }
}

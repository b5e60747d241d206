namespace Vorn.Controller;

/// <summary>A request to a social network could not be noted.</summary>
public class SocialModuleException : Exception
{
    public SocialModuleException() { }

    public SocialModuleException(string message) : base(message) { }

    public SocialModuleException(string message, Exception? cause) : base(message, cause) { }
}

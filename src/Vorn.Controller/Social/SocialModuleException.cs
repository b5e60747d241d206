namespace Vorn.Controller;

/// <summary>A request to a social network could not be noted.</summary>
public sealed class SocialModuleException(string message, Exception? cause = null) : Exception(message, cause);

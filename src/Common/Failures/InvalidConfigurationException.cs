namespace Common;

/// <summary>The game is set up wrongly; trying again does not help.</summary>
public class InvalidConfigurationException : Exception
{
    public InvalidConfigurationException() { }

    public InvalidConfigurationException(string message) : base(message) { }

    public InvalidConfigurationException(string message, Exception? cause) : base(message, cause) { }
}

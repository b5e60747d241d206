namespace Vorn.Controller;

public class CharacterModuleException : Exception
{
    public CharacterModuleException() { }

    public CharacterModuleException(string message) : base(message) { }

    public CharacterModuleException(string message, Exception? cause) : base(message, cause) { }
}

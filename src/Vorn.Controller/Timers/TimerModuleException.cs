namespace Vorn.Controller;

/// <summary>A timer could not be started.</summary>
public class TimerModuleException : Exception
{
    public TimerModuleException() { }

    public TimerModuleException(string message) : base(message) { }

    public TimerModuleException(string message, Exception? cause) : base(message, cause) { }
}

namespace Vorn.Scenic;

public interface IConsoleCommandHistory
{
    /// <summary>The inputs that have run, the newest first.</summary>
    IReadOnlyList<string> CommandHistory { get; }
}

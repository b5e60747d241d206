namespace Vorn.Scenic;

public interface IConsoleCommandExecuter
{
    /// <param name="input">A command's name and its parameters, with one blank between each two.</param>
    bool Execute(string? input);
}

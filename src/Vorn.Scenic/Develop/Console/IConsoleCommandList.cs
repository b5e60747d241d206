namespace Vorn.Scenic;

public interface IConsoleCommandList
{
    /// <summary>The input, lengthened as far as all its completions agree.</summary>
    string GetNearestAutoComplete(string input);

    /// <summary>The commands that begin with the input, whatever its capitals.</summary>
    IReadOnlyList<ConsoleCommand> GetAutocompleteList(string input);
}

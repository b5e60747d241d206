using Common.Logging;

namespace Vorn.Scenic;

public static class ConfigCommands
{
    private static readonly HashSet<string> running = [];

    /// <summary>Runs each line of a text of the content.</summary>
    [ConsoleCommand("cfg_load", "autoexec")]
    public static void Load(string fileName)
    {
        // A text that loads itself would never end.
        if (TextAsset.Load(fileName) is not { } script || !running.Add(fileName))
        {
            Log.Error("Console", "Couldn't load config file {0}!", fileName);
            return;
        }

        try
        {
            foreach (string line in script.Text.ReplaceLineEndings("\n").Split('\n'))
                ConsoleHandler.Instance.Execute(line);
        }
        finally
        {
            running.Remove(fileName);
        }
    }
}

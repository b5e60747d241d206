using System.Text.Json;
using Common.Logging;

namespace Engine;

/// <summary>Small texts by key that outlive the game: what the player set, and what identifies this installation.</summary>
public static class Preferences
{
    private static Dictionary<string, string> values = [];
    private static string? path;

    /// <summary>Takes over what the file holds. Without a file nothing is kept beyond the end of the game.</summary>
    public static void Open(string? file)
    {
        (path, values) = (file, []);
        if (!File.Exists(file))
            return;
        try
        {
            values = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(file)) ?? [];
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Error(nameof(Preferences), $"{file} cannot be read, the game begins without it: {failure.Message}");
        }
    }

    /// <summary>Empty when nothing is stored.</summary>
    public static string Get(string key) => values.GetValueOrDefault(key, "");

    public static int Get(string key, int otherwise) => int.TryParse(Get(key), out int number) ? number : otherwise;

    public static void Set(string key, string value) => values[key] = value;

    public static void Set(string key, int value) => values[key] = $"{value}";

    public static void Clear() => values.Clear();

    /// <summary>The old file stays whole until the new one is.</summary>
    /// <exception cref="IOException">The disk is full or the folder is gone.</exception>
    public static void Save()
    {
        if (path == null)
            return;
        string next = path + ".new";
        // Names of accounts are nobody else's business.
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(next, options))
        {
            JsonSerializer.Serialize(file, values);
            file.Flush(flushToDisk: true);
        }
        File.Move(next, path, overwrite: true);
    }
}

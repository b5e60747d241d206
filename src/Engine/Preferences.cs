using System.Text.Json;
using Common.Logging;
using Common.Utility;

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
            values = JsonSerializer.Deserialize<Dictionary<string, string?>>(File.ReadAllText(file))?
                .Where(entry => entry.Value is not null).ToDictionary(entry => entry.Key, entry => entry.Value!) ?? [];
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
    /// <returns>False if the disk does not take it; the next call tries again with everything.</returns>
    public static bool Save()
    {
        try
        {
            if (path != null)
                new FileReplacer().Replace(path, JsonSerializer.SerializeToUtf8Bytes(values));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error(nameof(Preferences), $"{path} cannot be written: {failure.Message}");
            return false;
        }
    }
}

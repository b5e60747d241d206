using System.Text;
using System.Text.RegularExpressions;
using Output;
using Vorn.Scenic;

namespace ContentTool;

/// <summary>The configuration as the game ships it: filled with the settings of the build, and enciphered.</summary>
internal static partial class ConfigurationFile
{
    public static void Make(OutputFolder output, string source)
    {
        string ini = Setting().Replace(File.ReadAllText(source),
            match => BuildSettings.Get(match.Groups[1].Value, typeof(ConfigurationFile).Assembly));
        // A mistake shows here, not at the player's.
        Config.Parse(ini);
        string enciphered = Config.Encipher(ini);
        output.Make("Model/cfg", Encoding.UTF8.GetBytes(enciphered), file => File.WriteAllText(file, enciphered));
    }

    [GeneratedRegex(@"\$\((\w+)\)")]
    private static partial Regex Setting();
}

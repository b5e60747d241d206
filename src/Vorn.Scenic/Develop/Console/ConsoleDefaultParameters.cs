using System.Globalization;

namespace Vorn.Scenic;

public static class ConsoleDefaultParameters
{
    [ConsoleParameterParser(typeof(bool))]
    public static bool? ParseBool(string value) => bool.TryParse(value, out bool parsed) ? parsed : null;

    [ConsoleParameterParser(typeof(int))]
    public static int? ParseInt(string value) => int.TryParse(value, CultureInfo.InvariantCulture, out int parsed) ? parsed : null;

    [ConsoleParameterParser(typeof(float))]
    public static float? ParseFloat(string value) =>
        float.TryParse(value, NumberStyles.Float, CultureInfo.InvariantCulture, out float parsed) ? parsed : null;

    [ConsoleParameterParser(typeof(string))]
    public static string ParseString(string value) => value;
}

using System.Globalization;

namespace Engine;

/// <summary>"State = 2", "speed > 0.5", "open" or "!open".</summary>
public sealed record AnimatorCondition(string Parameter, char Comparison, float Value)
{
    public static AnimatorCondition Parse(string text)
    {
        int sign = text.IndexOfAny(['=', '<', '>']);
        if (sign < 0)
            return text.StartsWith('!') ? new AnimatorCondition(text[1..].Trim(), '=', 0) : new AnimatorCondition(text, '!', 0);
        return float.TryParse(text.AsSpan(sign + 1), CultureInfo.InvariantCulture, out float value)
            ? new AnimatorCondition(text[..sign].Trim(), text[sign], value)
            : throw new FormatException($"\"{text}\": a number has to follow");
    }

    internal bool Holds(float present) => Comparison switch
    {
        '=' => present == Value,
        '<' => present < Value,
        '>' => present > Value,
        _ => present != Value,
    };
}

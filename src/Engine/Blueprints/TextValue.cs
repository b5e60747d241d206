using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Engine;

/// <summary>
/// Reads values as people write them: numbers, texts, names of enums, "#FFCC00" for a colour, "0 110" for a vector,
/// degrees for a turn, and lists with commas.
/// </summary>
internal static class TextValue
{
    /// <param name="reference">Asked first; null where the text is no reference.</param>
    /// <exception cref="FormatException">The text is no such value.</exception>
    public static object Read(Type type, string text, Func<Type, string, object?>? reference = null)
    {
        if (type == typeof(string))
            return text;
        if (reference?.Invoke(type, text) is { } found)
            return found;
        if (Copier.ElementOf(type) is { } element)
        {
            return MakeList(
                type,
                [.. text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
                    .Select(part => Read(element, part, reference))]);
        }

        try
        {
            return ReadPlain(Nullable.GetUnderlyingType(type) ?? type, text.Trim()) ?? throw new FormatException();
        }
        catch (Exception failure) when (failure is FormatException or ArgumentException or OverflowException or TargetInvocationException)
        {
            throw new FormatException(
                $"\"{text}\" is no {type.Name}{(type.IsEnum ? $": {string.Join(", ", Enum.GetNames(type))}" : "")}", failure);
        }
    }

    /// <summary>With a point before the fraction. A comma is a mistake: it must not make 15 of "1,5".</summary>
    public static float Number(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static object MakeList(Type type, IReadOnlyList<object?> values)
    {
        var array = Array.CreateInstance(Copier.ElementOf(type)!, values.Count);
        for (int i = 0; i < values.Count; i++)
            array.SetValue(values[i], i);
        return type.IsArray ? array : Activator.CreateInstance(type, array)!;
    }

    private static object? ReadPlain(Type type, string text)
    {
        if (type == typeof(float))
            return Number(text);
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type.IsEnum)
            return Enum.GetNames(type).Contains(text) ? Enum.Parse(type, text) : throw new FormatException();
        if (type == typeof(Color32))
            return ReadColor(text.AsSpan(text.StartsWith('#') ? 1 : 0));
        if (type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string)]) is { } parse)
            return parse.Invoke(null, [text]);

        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (type == typeof(Quaternion))
        {
            var degrees = (Vector3)ReadPlain(typeof(Vector3), words.Length == 1 ? "0 0 " + text : text)! * (MathF.PI / 180);
            return Quaternion.CreateFromYawPitchRoll(degrees.Y, degrees.X, degrees.Z);
        }
        if (type == typeof(Vector3) && words.Length == 2)
            words = [.. words, "0"];
        if (!type.IsValueType)
            return null;
        var constructor = Array.Find(
            type.GetConstructors(), maker => maker.GetParameters() is var all && all.Length == words.Length
                && all.All(parameter => parameter.ParameterType.IsPrimitive));
        return constructor?.Invoke(
            [.. constructor.GetParameters().Zip(words, (parameter, word) => ReadPlain(parameter.ParameterType, word))]);
    }

    private static Color32 ReadColor(ReadOnlySpan<char> digits)
    {
        byte[] bytes = Convert.FromHexString(digits);
        return bytes.Length switch
        {
            3 => new Color32(bytes[0], bytes[1], bytes[2]),
            4 => new Color32(bytes[0], bytes[1], bytes[2], bytes[3]),
            _ => throw new FormatException(),
        };
    }
}

using System.Globalization;

namespace Vorn.Model;

/// <param name="DefaultValue">Its type is that of the setting.</param>
/// <param name="FixedKey">Takes the place of the key made from the number.</param>
public sealed record SettingItem(Setting Setting, SettingItem.SettingScope Scope, object DefaultValue, string? FixedKey = null)
{
    private const string PreferencesPrefix = "_settings_";

    public enum SettingScope
    {
        /// <summary>Belongs to the device.</summary>
        Local = 0,

        /// <summary>Belongs to the player: it travels in saves and ends with the account.</summary>
        Global = 1,

        /// <summary>Never stored.</summary>
        Session = 2,
    }

    public string Key => FixedKey ?? $"{PreferencesPrefix}{(int)Setting}";

    /// <summary>The same text on every device, whatever its language.</summary>
    internal static string ToText(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>The default for anything that is no value of this setting.</summary>
    internal object Read(object? value) => DefaultValue switch
    {
        _ when value?.GetType() == DefaultValue.GetType() => value,
        string => value is null ? DefaultValue : ToText(value),
        _ when value is not string => DefaultValue,
        bool => ReadSwitch((string)value) ?? DefaultValue,
        float => float.TryParse((string)value, CultureInfo.InvariantCulture, out float number) ? number : DefaultValue,
        long => long.TryParse((string)value, CultureInfo.InvariantCulture, out long number) ? number : DefaultValue,
        _ => throw new NotSupportedException($"{Setting}: no setting is a {DefaultValue.GetType().Name}."),
    };

    private static object? ReadSwitch(string text)
    {
        if (double.TryParse(text, CultureInfo.InvariantCulture, out double number))
            return number > 0;
        return text.ToUpperInvariant() switch
        {
            "ON" or "TRUE" => true,
            "OFF" or "FALSE" => false,
            _ => null,
        };
    }
}

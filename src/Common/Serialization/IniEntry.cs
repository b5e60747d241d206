using System.Globalization;

namespace Common.Serialization;

/// <summary>One logical line of an INI text.</summary>
public sealed class IniEntry(IniEntryType type, object? value = null, string? name = null)
{
    public const char EOL = '\n';

    private string? name = name?.ToLowerInvariant();

    public IniEntryType Type => type;

    /// <summary>The key, always in lower case.</summary>
    public string? Name
    {
        get => name;
        set => name = value?.ToLowerInvariant();
    }

    /// <summary>The text of a comment, the name of a section or the value of a key.</summary>
    public object? Value { get; set; } = value;

    /// <summary>Makes the value a text, whatever it was.</summary>
    public void AppendLine(object? append) =>
        Value = string.Create(CultureInfo.InvariantCulture, $"{Value}{EOL}{append}");
}

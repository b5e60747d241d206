using System.Globalization;
using Common.Collection;

namespace Common.Serialization;

/// <summary>
/// A decoded object in the order of its text. The values are texts, 64-bit integers, doubles, booleans, null and again
/// dictionaries and lists.
/// </summary>
public class DecodedDictionary : SafeDictionary<string, object?>
{
    public DecodedDictionary() : this(ignoreCase: false) { }

    public DecodedDictionary(bool ignoreCase)
        : base(ignoreCase ? StringComparer.OrdinalIgnoreCase : null) { }

    /// <summary>Fails for a missing key and for a value that does not convert.</summary>
    public T? GetValue<T>(string key) => this[key] switch
    {
        T value => value,
        null when default(T) is null => default,
        var other => (T)Convert.ChangeType(other, typeof(T), CultureInfo.InvariantCulture)!,
    };
}

using Common.Serialization.Core;
using Common.Serialization.Ini;
using Common.Utility;

namespace Common.Serialization;

/// <summary>
/// Reads configurations. The case of sections and keys doesn't count, so the members they fill are named in lower case.
/// </summary>
public sealed class IniHandler
{
    private readonly DeserializerBase.Options deserializerOptions = new() { IgnoreCase = true };

    public IniDictionary Parse(string content) =>
        new IniAdvancedParser(deserializerOptions.IgnoreCase, content).Decode();

    /// <summary>Reads the stream to its end and closes it.</summary>
    public IniDictionary Parse(Stream content) => Parse(StreamHelper.ReadString(content));

    public object? DecodeToObject(DecodedDictionary decoded, Type? targetType)
    {
        try
        {
            return new ObjectDeserializer(deserializerOptions, null).ConvertToObject(decoded, targetType);
        }
        catch (OverflowException failure)
        {
            throw new ParseException(failure.Message, failure);
        }
    }

    public object? ToObject(string ini, Type? targetType) => DecodeToObject(Parse(ini), targetType);

    public object? ToObject(Stream ini, Type? targetType) => DecodeToObject(Parse(ini), targetType);

    public T? ToObject<T>(string ini) => (T?)ToObject(ini, typeof(T));

    public T? ToObject<T>(Stream ini) => (T?)ToObject(ini, typeof(T));

    public IniDictionary? ToDictionary(string ini) => ToDictionaryObject<IniDictionary>(ini);

    public List<IniDictionary>? ToDictionaryList(string ini) => ToDictionaryObject<List<IniDictionary>>(ini);

    public T? ToDictionaryObject<T>(string ini) =>
        (T?)new DictionaryDeserializer(deserializerOptions, null).ConvertToObject(Parse(ini), typeof(T));

    public static string ToIni(IEnumerable<IniEntry> iniEntries) =>
        string.Concat(iniEntries.Select(entry => IniSerializer.Encode(entry) + IniEntry.EOL));

    /// <summary>Writes UTF-8 without a mark and closes the stream.</summary>
    public static void ToIni(IEnumerable<IniEntry> iniEntries, Stream outputStream) =>
        StreamHelper.WriteString(outputStream, ToIni(iniEntries));

    public static string ToIni(DecodedDictionary dictionary) => ToIni(IniDictionarySerializer.ToEntries(dictionary));
}

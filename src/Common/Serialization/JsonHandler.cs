/*
 * Ties the JSON classes together for callers. Writing goes through a new JsonObjectSerializer;
 * reading first decodes the text with a new JsonParser and then lets a deserializer map the result
 * to the target type. The handler itself keeps just the default options and the registered custom
 * types, which it hands to these helpers on each call. Types should therefore be registered before
 * the first value that needs them is written or read.
 */
using Common.Collection;
using Common.Serialization.Core;
using Common.Serialization.Json;

namespace Common.Serialization;

/// <summary>The one door to JSON: writes objects, reads them back and fills existing ones.</summary>
public class JsonHandler(JsonOptions? options = null)
{
    private readonly SafeDictionary<Type, Serialize> customSerializer = [];
    private readonly SafeDictionary<Type, Deserialize> customDeserializer = [];
    /// <summary>
    /// Keeps the caller's object and makes no copy, so later changes to it affect every call that
    /// passes no options.
    /// </summary>
    private readonly JsonOptions defaultOptions = options ?? new JsonOptions();

    /// <summary>Writes values of exactly this type as texts. The first registration of a type stays.</summary>
    public void RegisterCustomType(Type type, Serialize serializer, Deserialize deserializer)
    {
        // All three are checked before anything is added, so a bad argument can't leave a type
        // with a serializer but no deserializer.
        ArgumentNullException.ThrowIfNull(type);
        ArgumentNullException.ThrowIfNull(serializer);
        ArgumentNullException.ThrowIfNull(deserializer);
        customSerializer.Add(type, serializer);
        customDeserializer.Add(type, deserializer);
    }

    public bool IsCustomTypeRegistered(Type type) => customSerializer.ContainsKey(type);

    public Serialize? GetCustomType(Type type) => customSerializer.TryGetValue(type, out var serializer) ? serializer : null;

    public string ToJson(object? obj) => ToJson(obj, defaultOptions);

    /// <summary>
    /// Null options mean the handler's defaults. The two DoNotUse options are negated, because the
    /// serializer's switches are phrased positively.
    /// </summary>
    public string ToJson(object? obj, JsonOptions? options)
    {
        options ??= defaultOptions;
        return new JsonObjectSerializer(
            new JsonObjectSerializer.Options
            {
                SerializeNullValues = options.IncludeNullValuesOnSerialize,
                SerializeDefaultValues = options.IncludeDefaultValuesOnSerialize,
                IncludePropertiesWithoutAttribute = options.IncludePropertiesWithoutAttribute,
                SkipReadOnlyProperties = options.SkipReadOnlyPropertiesOnSerialize,
                UseEscapedUnicode = !options.DoNotUseEscapedUnicodeOnSerialize,
                UseUTCDateTime = !options.DoNotUseUTCDateTime,
            },
            customSerializer).ConvertToJson(obj);
    }

    /// <summary>Decodes without a target type.</summary>
    public object? Parse(string json) => Parse(json, defaultOptions);

    /// <summary>Lays the text out in lines.</summary>
    public static string Beautify(string input) => JsonIndentFormatter.PrettyPrint(input);

    public object? ToObject(string json, Type? targetType, JsonOptions? options = null) =>
        DecodeToObject(Parse(json, options ?? defaultOptions), targetType, options);

    public T? ToObject<T>(string json, JsonOptions? options = null) => (T?)ToObject(json, typeof(T), options);

    /// <summary>
    /// Takes a value that Parse has already decoded, so one text can be decoded once and mapped to
    /// several types.
    /// </summary>
    public object? DecodeToObject(object? decoded, Type? targetType, JsonOptions? options = null) =>
        Mapper(options ?? defaultOptions).ConvertToObject(decoded, targetType);

    public JsonDictionary? ToDictionary(string json, JsonOptions? options = null) =>
        ToDictionaryObject<JsonDictionary>(json, options);

    public List<JsonDictionary>? ToDictionaryList(string json, JsonOptions? options = null) =>
        ToDictionaryObject<List<JsonDictionary>>(json, options);

    /// <summary>
    /// Maps with DictionaryDeserializer, to which only the case option matters; the options on
    /// attributes and UTC dates are not passed on.
    /// </summary>
    public T? ToDictionaryObject<T>(string json, JsonOptions? options = null)
    {
        options ??= defaultOptions;
        var mapper = new DictionaryDeserializer(
            new DeserializerBase.Options { IgnoreCase = options.IgnoreCaseOnDeserialize }, customDeserializer);
        return (T?)mapper.ConvertToObject(Parse(json, options), typeof(T));
    }

    /// <summary>Writes the members of the JSON object into the given one; what the text leaves out stays.</summary>
    /// <returns>The filled object; none, and nothing filled, if the text is no JSON object.</returns>
    public object? FillObject(object input, string json, JsonOptions? options = null)
    {
        options ??= defaultOptions;
        // The type test comes first, so input is untouched when the text holds an array, a number
        // or null.
        return Parse(json, options) is DecodedDictionary members ? Mapper(options).ExtendObject(input, members) : null;
    }

    /// <summary>
    /// Copies by way of text with the default options, so only what ToJson writes can survive:
    /// dates lose their fractions of a second, and objects nested more than ten deep throw.
    /// </summary>
    public T? DeepCopy<T>(T obj) => ToObject<T>(ToJson(obj));

    private static object? Parse(string json, JsonOptions options) =>
        new JsonParser(json, options.IgnoreCaseOnDeserialize).Decode();

    /// <summary>
    /// Takes the attribute and UTC settings from the same options as ToJson. Text should be read
    /// with the settings it was written with, or members and times may not match.
    /// </summary>
    private ObjectDeserializer Mapper(JsonOptions options) => new(
        new DeserializerBase.Options
        {
            IgnorePropertiesWithoutAttribute = !options.IncludePropertiesWithoutAttribute,
            UseUTCDateTime = !options.DoNotUseUTCDateTime,
            IgnoreCase = options.IgnoreCaseOnDeserialize,
        },
        customDeserializer);
}

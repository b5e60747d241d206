/*
 * Turns an object graph into JSON by recursion. SerializeValue picks the form by runtime type and
 * hands collections to SerializeItems and other objects to SerializeObject, which both come back
 * to it for what they hold. Everything is appended to one StringBuilder, and two counters limit
 * how deep objects and collections may nest. Which members an object has is found once by
 * reflection and cached for all instances; whether a member's value is written is decided anew for
 * each object.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using Common.Collection;
using Common.Serialization.Core;
using Common.Utility;

namespace Common.Serialization.Json;

/// <summary>Writes one value as compact JSON, which <see cref="JsonParser"/> reads back.</summary>
public sealed partial class JsonObjectSerializer(
    JsonObjectSerializer.Options options, SafeDictionary<Type, Serialize> customSerializer)
{
    /// <summary>
    /// Counts only objects written member by member, not the collections between them. The eleventh
    /// nested object throws, which also stops a cycle of references.
    /// </summary>
    private const int MaxDepth = 10;

    /// <summary>
    /// The key holds the two options that decide which members are listed. An option that changes
    /// the list must join the key, or serializers with different settings would share a wrong one.
    /// The arrays are shared too, so they must not be modified.
    /// </summary>
    private static readonly ConcurrentDictionary<(Type, bool, bool), GetterStruct[]> Getters = new();

    // The default of a member that starts with another value: left out, it would be read back as that.
    private static readonly object NeverLeftOut = new();

    private readonly StringBuilder output = new();
    private int currentDepth;
    private int nesting;

    /// <summary>
    /// Use an instance for one text only: the output is not cleared, and the depth counters stay
    /// raised after an exception.
    /// </summary>
    public string ConvertToJson(object? obj)
    {
        SerializeValue(obj);
        return output.ToString();
    }

    /// <summary>
    /// The order of the cases matters: strings and byte arrays are IEnumerable too, so they must be
    /// caught before the general collection case, or they would be written as arrays.
    /// </summary>
    private void SerializeValue(object? value)
    {
        switch (value)
        {
            // A number that JSON can't express would make the whole text unreadable.
            case double number when !double.IsFinite(number):
            case float single when !float.IsFinite(single):
            case null or DBNull:
                output.Append("null");
                break;
            case string text:
                SerializeString(text);
                break;
            case char unit:
                SerializeString(unit.ToString());
                break;
            case Guid id:
                output.Append('"').Append(id).Append('"');
                break;
            case bool flag:
                output.Append(flag ? "true" : "false");
                break;
            // The invariant culture keeps the decimal point: 1.5 must not become 1,5, which JSON
            // would read as two items.
            case sbyte or byte or short or ushort or int or uint or long or ulong or float or double or decimal:
                output.Append(CultureInfo.InvariantCulture, $"{value}");
                break;
            case DateTime date:
                SerializeDateTime(date);
                break;
            case byte[] bytes:
                output.Append('"').Append(Convert.ToBase64String(bytes)).Append('"');
                break;
            case IEnumerable items:
                SerializeItems(items);
                break;
            case Enum:
                output.Append('"').Append(value).Append('"');
                break;
            default:
                // Registered types are looked up last, so a registration for a type handled above,
                // such as DateTime or a list, has no effect here. The custom text becomes a quoted
                // string with the sparse escapes of SerializeName, even when UseEscapedUnicode is
                // on.
                if (customSerializer.TryGetValue(value.GetType(), out var serializer))
                    SerializeName(serializer(value));
                else
                    SerializeObject(value);
                break;
        }
    }

    private void SerializeItems(IEnumerable items)
    {
        // A collection that contains itself ends here with an exception instead of recursing
        // without end.
        if (++nesting > JsonParser.MaxDepth)
            throw TooDeep(JsonParser.MaxDepth);

        if (DictionaryAccess.Of(items.GetType()) is not { } dictionary)
            SerializeArray(items);
        else if (dictionary.KeyType == typeof(string))
            SerializeStringDictionary(dictionary.Entries(items));
        else
            SerializeDictionary(dictionary.Entries(items));
        nesting--;
    }

    /// <summary>
    /// Null items are written whatever the options say, so that the others keep their positions.
    /// </summary>
    private void SerializeArray(IEnumerable items)
    {
        var separator = new Separator(output, '[');
        foreach (object? item in items)
        {
            separator.Next();
            SerializeValue(item);
        }

        output.Append(']');
    }

    private void SerializeStringDictionary(IEnumerable<KeyValuePair<object, object?>> entries)
    {
        var separator = new Separator(output, '{');
        foreach (var (key, value) in entries)
        {
            if (value is null && !options.SerializeNullValues)
                continue;

            separator.Next();
            SerializePair((string)key, value);
        }

        output.Append('}');
    }

    /// <summary>
    /// JSON names must be strings, so other keys are written as values in pairs: the key 1 with the
    /// value "a" gives [{"k":1,"v":"a"}]. An entry with a null value is dropped whole unless
    /// SerializeNullValues is on.
    /// </summary>
    private void SerializeDictionary(IEnumerable<KeyValuePair<object, object?>> entries)
    {
        var separator = new Separator(output, '[');
        foreach (var (key, value) in entries)
        {
            if (value is null && !options.SerializeNullValues)
                continue;

            separator.Next();
            output.Append('{');
            SerializePair("k", key);
            output.Append(',');
            SerializePair("v", value);
            output.Append('}');
        }

        output.Append(']');
    }

    private void SerializeObject(object obj)
    {
        if (++currentDepth > MaxDepth)
            throw TooDeep(MaxDepth);

        var separator = new Separator(output, '{');
        foreach (var member in GetGetters(obj.GetType()))
        {
            object? value = member.Function(obj);
            // A forced member skips both tests of IsLeftOut and is written even as null.
            if (!member.Forced && IsLeftOut(value, member.DefaultValue))
                continue;

            separator.Next();
            SerializePair(member.Name, value);
        }

        output.Append('}');
        currentDepth--;
    }

    /// <summary>
    /// The two switches act separately: with SerializeNullValues on, a null that equals the
    /// member's default is still left out unless SerializeDefaultValues is on as well.
    /// </summary>
    private bool IsLeftOut(object? value, object? defaultValue) =>
        (value is null && !options.SerializeNullValues)
        || (!options.SerializeDefaultValues && ValueHelper.AreEqual(value, defaultValue));

    private void SerializePair(string name, object? value)
    {
        SerializeName(name);
        output.Append(':');
        SerializeValue(value);
    }

    private GetterStruct[] GetGetters(Type type) => Getters.GetOrAdd(
        (type, options.IncludePropertiesWithoutAttribute, options.SkipReadOnlyProperties),
        static key => [.. FindGetters(key.Item1, includeUnmarked: key.Item2, skipReadOnly: key.Item3)]);

    private static IEnumerable<GetterStruct> FindGetters(Type type, bool includeUnmarked, bool skipReadOnly)
    {
        object? fresh = CreateFresh(type);
        foreach (var member in SerializedMember.Of(type, includeUnmarked))
        {
            if (member.Getter is not { } getter || (skipReadOnly && member.Setter is null))
                continue;

            // Compares what a new instance holds with the declared default. If a member starts as
            // 5 and its default is 0, leaving out a 0 would bring back 5, so such a member gets
            // NeverLeftOut as its default. Without an instance to compare, the declared default
            // stays.
            bool isFoundAgain = fresh is null || ValueHelper.AreEqual(getter(fresh), member.DefaultValue);
            yield return new GetterStruct(
                member.Name,
                getter,
                isFoundAgain ? member.DefaultValue : NeverLeftOut,
                member.Mark?.Serialize == SerializeMode.Always);
        }
    }

    private static object? CreateFresh(Type type)
    {
        try
        {
            return ReflectionHelper.CreateDefaultInstance(type);
        }
        catch (InvalidOperationException)
        {
            return null; // It can be written, but not read back.
        }
    }

    private static InvalidOperationException TooDeep(int limit) =>
        new($"Serializer encountered maximum depth of {limit}");

    private readonly record struct GetterStruct(string Name, GenericGetter Function, object? DefaultValue, bool Forced);

    /// <summary>
    /// Writes the opening bracket at once and a comma before each item but the first; the closing
    /// bracket is left to the caller. It is a mutable struct, so keep it in one local variable: a
    /// copy would track hasItems on its own.
    /// </summary>
    private struct Separator
    {
        private readonly StringBuilder output;
        private bool hasItems;

        public Separator(StringBuilder output, char opening)
        {
            this.output = output;
            output.Append(opening);
        }

        public void Next()
        {
            if (hasItems)
                output.Append(',');
            hasItems = true;
        }
    }
}

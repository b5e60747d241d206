using System.Collections.Concurrent;
using System.Globalization;
using Common.Collection;

namespace Common.Serialization.Core;

/// <summary>
/// Maps decoded values onto typed objects. Members that the text leaves out or gives as null keep their value, and an
/// object that a member holds already is filled in place.
/// </summary>
public sealed partial class ObjectDeserializer(
    DeserializerBase.Options options, SafeDictionary<Type, Deserialize>? customDeserializer)
    : DeserializerBase(options, customDeserializer)
{
    private const string TypeMapName = "$map";

    private static readonly ConcurrentDictionary<(Type, bool), Dictionary<string, PropertyInfoStruct>> Members = new();

    public override object? ConvertToObject(object? decoded, Type? targetType) => decoded switch
    {
        null => null,
        DecodedDictionary when targetType is null => throw new InvalidOperationException("Cannot determine type"),
        DecodedList items when targetType is null || CollectionAccess.Of(targetType) is null => items.ToArray(),
        _ when targetType is null => decoded,
        _ => ConvertValue(decoded, targetType),
    };

    public override object ExtendObject(object input, DecodedDictionary dictionary) =>
        ParseDictionary(dictionary, input.GetType(), input);

    private object ParseDictionary(DecodedDictionary dictionary, Type type, object? input)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        object target = input ?? CreateInstance(type);
        var properties = GetPropertyInfoList(type);
        foreach (var (key, value) in dictionary)
        {
            string name = DeserializeOptions.IgnoreCase ? key.ToLowerInvariant() : key;
            if (name == TypeMapName && value is DecodedDictionary map)
                target = ProcessMap(target, properties, map);
            else if (value is not null && properties.TryGetValue(name, out var member) && member.Setter is { } setter)
                target = setter(target, ConvertMember(target, dictionary, member, value));
        }

        return target;
    }

    private object? ConvertMember(object target, DecodedDictionary source, in PropertyInfoStruct member, object value)
    {
        try
        {
            return ConvertMember(target, member, value);
        }
        catch (Exception failure) when (
            failure is InvalidCastException or FormatException or OverflowException or ArgumentException { ParamName: null })
        {
            string message = $"{target.GetType().Name}{NumberOf(source)}, {member.Name}: {failure.Message}";
            throw failure switch
            {
                InvalidCastException => new InvalidCastException(message, failure),
                FormatException => new FormatException(message, failure),
                OverflowException => new OverflowException(message, failure),
                _ => new ArgumentException(message, failure),
            };
        }
    }

    // Objects begin with their number. A text might be a secret, which no message may carry.
    private static string NumberOf(DecodedDictionary source) =>
        source.FirstOrDefault() is { Value: long number } first ? $" ({first.Key}: {number})" : string.Empty;

    private object? ConvertMember(object target, in PropertyInfoStruct member, object value)
    {
        var type = member.PropertyType;
        if (member.Kind != MemberKind.Int && FindCustom(type) is { } deserializer)
            return deserializer(GetAsString(value));

        switch (member.Kind)
        {
            case MemberKind.Int:
                return unchecked((int)(long)value);
            case MemberKind.Long:
                return (long)value;
            case MemberKind.Text:
                return GetAsString(value);
            case MemberKind.Bool:
                return (bool)value;
            case MemberKind.Collection:
                return CreateCollection((DecodedList)value, type);
            case MemberKind.ByteArray:
                return Convert.FromBase64String(GetAsString(value));
            case MemberKind.Array:
                return CreateArray((DecodedList)value, type);
            case MemberKind.Guid:
                return CreateGuid(GetAsString(value));
            case MemberKind.TextDictionary:
                return CreateDictionary((DecodedDictionary)value, type);
            case MemberKind.Dictionary:
                return CreateDictionary(value, type);
            case MemberKind.DateTime:
                return CreateDateTime(GetAsString(value));
            case MemberKind.Class or MemberKind.Value when value is DecodedDictionary dictionary:
                return ParseDictionary(dictionary, type, member.Getter?.Invoke(target));
            case MemberKind.Enumeration or MemberKind.Value:
                return ChangeType(value, type);
            default:
                return value is DecodedList items ? ConvertToObject(items, type) : value;
        }
    }

    /// <summary>
    /// Turns the texts of members that the map names as identifiers into such. The only type it may name: the text comes
    /// from anywhere.
    /// </summary>
    private static object ProcessMap(
        object target, Dictionary<string, PropertyInfoStruct> properties, DecodedDictionary map)
    {
        foreach (var (name, typeName) in map)
        {
            var member = properties[name];
            if (typeName is string text && text == typeof(Guid).FullName
                && member is { Getter: { } getter, Setter: { } setter } && getter(target) is string id)
            {
                target = setter(target, CreateGuid(id));
            }
        }

        return target;
    }

    private Dictionary<string, PropertyInfoStruct> GetPropertyInfoList(Type type) =>
        Members.GetOrAdd((type, !DeserializeOptions.IgnorePropertiesWithoutAttribute), static key =>
        {
            var result = new Dictionary<string, PropertyInfoStruct>();
            foreach (var member in SerializedMember.Of(key.Item1, includeUnmarked: key.Item2))
                result.TryAdd(member.Name, PropertyInfoStruct.Of(member));
            return result;
        });

    private static string GetAsString(object value) =>
        value as string ?? Convert.ToString(value, CultureInfo.InvariantCulture) ?? string.Empty;
}

using System.Collections;
using Common.Collection;

namespace Common.Serialization.Core;

/// <summary>Maps decoded values into dictionaries and lists of dictionaries only.</summary>
public sealed class DictionaryDeserializer(
    DeserializerBase.Options options, SafeDictionary<Type, Deserialize>? customDeserializer)
    : DeserializerBase(options, customDeserializer)
{
    public override object? ConvertToObject(object? decoded, Type? targetType)
    {
        ArgumentNullException.ThrowIfNull(targetType);
        return decoded switch
        {
            DecodedDictionary dictionary => ParseDictionary(dictionary, targetType),
            DecodedList items when targetType.IsAssignableTo(typeof(IList)) => CreateList(items, targetType),
            _ => decoded,
        };
    }

    public override object ExtendObject(object input, DecodedDictionary dictionary)
    {
        var type = input.GetType();
        var access = DictionaryAccess.Of(type) ?? throw new InvalidCastException($"{type} is no dictionary.");
        foreach (var (name, value) in dictionary)
        {
            access.Add(
                input,
                DeserializeOptions.IgnoreCase ? name.ToLowerInvariant() : name,
                access.ValueType == typeof(object) ? value : ChangeType(value, access.ValueType));
        }

        return input;
    }

    private object ParseDictionary(DecodedDictionary dictionary, Type type) =>
        type.IsInstanceOfType(dictionary) ? dictionary : ExtendObject(CreateInstance(type), dictionary);

    private IList CreateList(DecodedList items, Type type)
    {
        var result = (IList)CreateInstance(type);
        var elementType = CollectionAccess.Of(type)!.ElementType;
        foreach (object? item in items)
            result.Add(CreateElement(item, elementType));
        return result;
    }

    // Lists of untyped dictionaries keep the place of what is no object.
    private object? CreateElement(object? item, Type type)
    {
        if (item is DecodedDictionary dictionary)
            return ParseDictionary(dictionary, type);
        return type.IsAssignableTo(typeof(IDictionary<string, object?>))
            ? null
            : throw new InvalidCastException($"{item ?? "null"} is no {type}.");
    }
}

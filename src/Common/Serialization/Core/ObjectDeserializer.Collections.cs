namespace Common.Serialization.Core;

public sealed partial class ObjectDeserializer
{
    /// <summary>Converts a whole value or an element; what fits already is kept as it was decoded.</summary>
    private object? ConvertValue(object? value, Type type) => value switch
    {
        DecodedDictionary or DecodedList when type.IsInstanceOfType(value) => value,
        DecodedDictionary or DecodedList when DictionaryAccess.Of(type) is not null => CreateDictionary(value, type),
        DecodedDictionary dictionary => ParseDictionary(dictionary, type, null),
        DecodedList items when type.IsArray => CreateArray(items, type),
        DecodedList items when CollectionAccess.Of(type) is not null => CreateCollection(items, type),
        _ => ChangeType(value, type),
    };

    private Array CreateArray(DecodedList items, Type type) => CollectionAccess.Of(type)!.CreateArray(items, ConvertValue);

    private object CreateCollection(DecodedList items, Type type)
    {
        var access = CollectionAccess.Of(type) ?? throw new InvalidCastException($"Nothing can be added to a {type}.");
        object result = CreateInstance(type);
        foreach (object? item in items)
            access.Add(result, ConvertValue(item, access.ElementType));
        return result;
    }

    /// <summary>Reads <c>{"1":"a"}</c> as well as <c>[{"k":1,"v":"a"}]</c>.</summary>
    private object CreateDictionary(object value, Type type)
    {
        if (type.IsInstanceOfType(value))
            return value;

        var access = DictionaryAccess.Of(type) ?? throw new InvalidCastException($"{type} is no dictionary.");
        object result = DeserializeOptions.IgnoreCase && access.KeyType == typeof(string)
            ? CreateInstance(type, StringComparer.OrdinalIgnoreCase)
            : CreateInstance(type);
        if (value is DecodedDictionary entries)
        {
            foreach (var (name, entry) in entries)
                access.Add(result, ChangeType(name, access.KeyType), ConvertValue(entry, access.ValueType));
        }
        else
        {
            foreach (object? pair in (DecodedList)value)
            {
                var entry = (DecodedDictionary)pair!;
                access.Add(
                    result, ConvertValue(entry["k"], access.KeyType), ConvertValue(entry["v"], access.ValueType));
            }
        }

        return result;
    }
}

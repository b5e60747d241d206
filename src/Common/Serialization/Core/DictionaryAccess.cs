using System.Collections.Concurrent;

namespace Common.Serialization.Core;

/// <summary>Walks and fills dictionaries whose key and value types are known only at run time.</summary>
internal abstract class DictionaryAccess
{
    private static readonly ConcurrentDictionary<Type, DictionaryAccess?> Known = new();

    public abstract Type KeyType { get; }

    public abstract Type ValueType { get; }

    /// <summary>Walk it with <c>foreach</c> to the end: a locked dictionary is held meanwhile.</summary>
    public abstract IEnumerable<KeyValuePair<object, object?>> Entries(object dictionary);

    public abstract void Add(object dictionary, object? key, object? value);

    /// <returns>None for a type that is no dictionary.</returns>
    public static DictionaryAccess? Of(Type type) => Known.GetOrAdd(type, static type =>
        type.GetInterfaces().Prepend(type).FirstOrDefault(IsDictionary) is { } dictionary
            ? (DictionaryAccess)Activator.CreateInstance(
                typeof(DictionaryAccess<,>).MakeGenericType(dictionary.GetGenericArguments()))!
            : null);

    private static bool IsDictionary(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IDictionary<,>);
}

internal sealed class DictionaryAccess<TKey, TValue> : DictionaryAccess
    where TKey : notnull
{
    public override Type KeyType => typeof(TKey);

    public override Type ValueType => typeof(TValue);

    public override IEnumerable<KeyValuePair<object, object?>> Entries(object dictionary)
    {
        foreach (var (key, value) in (IDictionary<TKey, TValue>)dictionary)
            yield return new(key, value);
    }

    public override void Add(object dictionary, object? key, object? value) =>
        ((IDictionary<TKey, TValue>)dictionary).Add((TKey)key!, (TValue)value!);
}

using System.Collections.Concurrent;

namespace Common.Mvc;

/// <summary>Names that are made of a prefix and a type's full name, each made once.</summary>
internal sealed class TypeNames(string prefix)
{
    private readonly ConcurrentDictionary<Type, string> names = new();

    public string Of(Type type) => names.GetOrAdd(type, static (type, prefix) => prefix + type.FullName, prefix);
}

using System.Runtime.Serialization;
using Common.Utility;

namespace Common.Serialization.Binary;

/// <summary>Type names in streams. A stream may come from anywhere, so it can't name just any type.</summary>
internal static class BinaryTypes
{
    public static string NameOf(Type type) => AssemblyHelper.RemoveAssemblyInfo(type.FullName!);

    /// <summary>Finds plain values, types with marked members, and collections of both.</summary>
    public static Type Find(string name)
    {
        Type? type;
        try
        {
            type = ReflectionHelper.GetType(name);
        }
        catch (TypeLoadException failure)
        {
            throw new SerializationException($"Item type '{name}' not found", failure);
        }

        return type is not null && IsData(type)
            ? type
            : throw new SerializationException($"Item type '{name}' is not made to be stored");
    }

    private static bool IsData(Type type)
    {
        if (type.IsArray)
            return IsData(type.GetElementType()!);
        if (type.IsGenericType)
        {
            return type.Namespace == typeof(List<>).Namespace || Nullable.GetUnderlyingType(type) is not null
                ? type.GetGenericArguments().All(IsData)
                : BinaryMember.Of(type).Length > 0;
        }

        return type.IsPrimitive || type.IsEnum || type.IsAbstract || IsPlain(type) || BinaryMember.Of(type).Length > 0;
    }

    private static bool IsPlain(Type type) =>
        type == typeof(object) || type == typeof(string) || type == typeof(decimal) || type == typeof(DateTime)
        || type == typeof(TimeSpan) || type == typeof(Guid) || type == typeof(ValueWithType);
}

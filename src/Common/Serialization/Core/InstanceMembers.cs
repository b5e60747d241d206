using System.Reflection;
using System.Runtime.CompilerServices;

namespace Common.Serialization.Core;

/// <summary>
/// The instance members of a type in the order of declaration, its own before inherited ones. Reflection alone leaves out
/// the private members of base classes, and with them stored values.
/// </summary>
internal static class InstanceMembers
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Without the fields that the compiler made, unless somebody marked them.</summary>
    public static IEnumerable<FieldInfo> Fields(Type type) =>
        Lineage(type).SelectMany(declaring => declaring.GetFields(Declared)).Where(IsWritten);

    /// <summary>Overridden properties count once, indexers not at all.</summary>
    public static IEnumerable<PropertyInfo> Properties(Type type) =>
        Lineage(type).SelectMany(declaring => declaring.GetProperties(Declared))
            .Where(property => property.GetIndexParameters().Length == 0 && IsWritten(property))
            .DistinctBy(property => property.Name);

    private static bool IsWritten(MemberInfo member) =>
        !member.IsDefined(typeof(CompilerGeneratedAttribute), false) || member.IsDefined(typeof(PropertyAttribute), false);

    private static IEnumerable<Type> Lineage(Type type)
    {
        for (var declaring = type; declaring is not null && declaring != typeof(object); declaring = declaring.BaseType)
            yield return declaring;
    }
}

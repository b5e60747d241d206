using System.Reflection;

namespace Vorn.Scenic;

internal static class MarkedMethods
{
    /// <summary>By the names of their classes, then as they are declared.</summary>
    public static IEnumerable<(T Mark, MethodInfo Method)> Find<T>()
        where T : Attribute =>
        from type in typeof(MarkedMethods).Assembly.GetTypes().OrderBy(type => type.FullName, StringComparer.Ordinal)
        from method in type.GetMethods(BindingFlags.Public | BindingFlags.Static).OrderBy(method => method.MetadataToken)
        from mark in method.GetCustomAttributes<T>()
        select (mark, method);
}

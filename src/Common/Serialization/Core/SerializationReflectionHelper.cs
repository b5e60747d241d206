using System.Collections.Concurrent;
using System.ComponentModel;
using System.Globalization;
using System.Reflection;
using Common.Utility;

namespace Common.Serialization.Core;

/// <summary>How every serializer finds, reads and writes the members of a type.</summary>
public static class SerializationReflectionHelper
{
    private static readonly ConcurrentDictionary<Type, string> TypeNames = new();
    private static readonly ConcurrentDictionary<string, Type?> Types = new();

    public static GenericGetter CreateGetField(Type type, FieldInfo field) =>
        new BusyMember<GenericGetter>(field.GetValue, () => MemberCompiler.Getter(type, field)).Get;

    public static GenericSetter CreateSetField(Type type, FieldInfo field) =>
        new BusyMember<GenericSetter>(
            (target, value) =>
            {
                field.SetValue(target, Fitting(value, field.FieldType));
                return target;
            },
            () => MemberCompiler.Setter(type, field)).Set;

    /// <returns>None for a property that can't be read.</returns>
    public static GenericGetter? CreateGetMethod(Type type, PropertyInfo property) =>
        property.GetGetMethod(nonPublic: true) is { } method
            ? new BusyMember<GenericGetter>(
                target => property.GetValue(target, BindingFlags.DoNotWrapExceptions, null, null, null),
                () => MemberCompiler.Getter(type, method)).Get
            : null;

    /// <returns>None for a property that can't be written.</returns>
    public static GenericSetter? CreateSetMethod(Type type, PropertyInfo property) =>
        property.GetSetMethod(nonPublic: true) is { } method
            ? new BusyMember<GenericSetter>(
                (target, value) =>
                {
                    property.SetValue(
                        target, Fitting(value, property.PropertyType), BindingFlags.DoNotWrapExceptions, null, null, null);
                    return target;
                },
                () => MemberCompiler.Setter(type, method)).Set
            : null;

    /// <summary>
    /// What the member's <see cref="DefaultValueAttribute"/> declares, else the zero of its type. A writer that leaves it out
    /// must know that a fresh object holds it, too: readers keep what they don't find.
    /// </summary>
    public static object? GetDefaultValue(PropertyInfo property) => DefaultOf(property, property.PropertyType);

    /// <inheritdoc cref="GetDefaultValue(PropertyInfo)"/>
    public static object? GetDefaultValue(FieldInfo field) => DefaultOf(field, field.FieldType);

    public static PropertyAttribute? GetPropertyAttribute(MemberInfo member) =>
        member.GetCustomAttribute<PropertyAttribute>();

    /// <summary>The marked fields by the ordinal order of their names.</summary>
    public static IReadOnlyList<FieldInfo> GetOrderedFields(Type type) =>
        [.. InstanceMembers.Fields(type).Where(IsStored).OrderBy(field => field.Name, StringComparer.Ordinal)];

    /// <summary>The marked properties by the ordinal order of their names.</summary>
    public static IReadOnlyList<PropertyInfo> GetOrderedProperties(Type type) =>
        [.. InstanceMembers.Properties(type).Where(IsStored).OrderBy(property => property.Name, StringComparer.Ordinal)];

    public static string GetTypeAssemblyName(Type type) =>
        TypeNames.GetOrAdd(type, static type => type.AssemblyQualifiedName ?? type.Name);

    public static Type? GetTypeFromCache(string name) => Types.GetOrAdd(name, static name => Type.GetType(name));

    private static bool IsStored(MemberInfo member) => GetPropertyAttribute(member) is { Ignore: false };

    // Reflection widens numbers and turns null into zero; compiled access does neither.
    private static object? Fitting(object? value, Type type) =>
        type.IsInstanceOfType(value) || (value is null && (!type.IsValueType || Nullable.GetUnderlyingType(type) is not null))
            ? value
            : throw new InvalidCastException($"{value ?? "null"} ({value?.GetType()}) does not fit a member of type {type}.");

    // In the member's own type: enumerations declare theirs as numbers, and a float may declare an integer.
    private static object? DefaultOf(MemberInfo member, Type type)
    {
        object? value = member.GetCustomAttribute<DefaultValueAttribute>() is { } declared
            ? declared.Value
            : ValueHelper.GetDefaultValue(type);
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (value is null || type.IsInstanceOfType(value))
            return value;
        if (type.IsEnum)
            return Enum.ToObject(type, value);
        return Type.GetTypeCode(type) == TypeCode.Object
            ? value
            : Convert.ChangeType(value, type, CultureInfo.InvariantCulture);
    }
}

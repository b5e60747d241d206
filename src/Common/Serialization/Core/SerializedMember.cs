using System.Reflection;

namespace Common.Serialization.Core;

/// <summary>A member that takes part in JSON or INI under its stored name.</summary>
internal sealed record SerializedMember(
    string Name,
    Type Type,
    PropertyAttribute? Mark,
    GenericGetter? Getter,
    GenericSetter? Setter,
    object? DefaultValue)
{
    /// <summary>Properties first, then fields.</summary>
    public static IEnumerable<SerializedMember> Of(Type type, bool includeUnmarked) =>
        InstanceMembers.Properties(type).Where(property => TakesPart(property, includeUnmarked)).Select(FromProperty)
            .Concat(InstanceMembers.Fields(type).Where(field => TakesPart(field, includeUnmarked)).Select(FromField));

    private static bool TakesPart(MemberInfo member, bool includeUnmarked) =>
        SerializationReflectionHelper.GetPropertyAttribute(member) is { } mark ? !mark.Ignore : includeUnmarked;

    private static SerializedMember FromProperty(PropertyInfo property)
    {
        var mark = SerializationReflectionHelper.GetPropertyAttribute(property);
        return new(
            StoredName(property, mark),
            property.PropertyType,
            mark,
            SerializationReflectionHelper.CreateGetMethod(property.DeclaringType!, property),
            SerializationReflectionHelper.CreateSetMethod(property.DeclaringType!, property),
            SerializationReflectionHelper.GetDefaultValue(property));
    }

    private static SerializedMember FromField(FieldInfo field)
    {
        var mark = SerializationReflectionHelper.GetPropertyAttribute(field);
        return new(
            StoredName(field, mark),
            field.FieldType,
            mark,
            SerializationReflectionHelper.CreateGetField(field.DeclaringType!, field),
            SerializationReflectionHelper.CreateSetField(field.DeclaringType!, field),
            SerializationReflectionHelper.GetDefaultValue(field));
    }

    private static string StoredName(MemberInfo member, PropertyAttribute? mark) =>
        string.IsNullOrEmpty(mark?.PropertyName) ? member.Name : mark.PropertyName;
}

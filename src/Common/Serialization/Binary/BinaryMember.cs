using System.Collections.Concurrent;
using Common.Serialization.Core;

namespace Common.Serialization.Binary;

/// <summary>A marked member in its place: fields first, then properties, each by the ordinal order of their names.</summary>
internal sealed record BinaryMember(string Kind, string Name, Type Type, GenericGetter? Getter, GenericSetter? Setter)
{
    private static readonly ConcurrentDictionary<Type, BinaryMember[]> Known = new();

    public static BinaryMember[] Of(Type type) => Known.GetOrAdd(type, static type =>
    [
        .. SerializationReflectionHelper.GetOrderedFields(type).Select(field => new BinaryMember(
            "field",
            field.Name,
            field.FieldType,
            SerializationReflectionHelper.CreateGetField(field.DeclaringType!, field),
            SerializationReflectionHelper.CreateSetField(field.DeclaringType!, field))),
        .. SerializationReflectionHelper.GetOrderedProperties(type).Select(property => new BinaryMember(
            "property",
            property.Name,
            property.PropertyType,
            SerializationReflectionHelper.CreateGetMethod(property.DeclaringType!, property),
            SerializationReflectionHelper.CreateSetMethod(property.DeclaringType!, property))),
    ]);
}

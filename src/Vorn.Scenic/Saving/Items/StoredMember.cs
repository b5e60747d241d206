using System.Globalization;
using System.Reflection;
using System.Text;
using Common.Serialization.Core;

namespace Vorn.Scenic;

/// <summary>One member of an item class as a save holds it; its number is that of its <see cref="Property"/>.</summary>
internal sealed class StoredMember
{
    public const int DefinitionIdFieldNumber = 181;
    public const int ItemIdFieldNumber = 182;

    private readonly Type type;
    private readonly GenericGetter getter;
    private readonly GenericSetter setter;
    private readonly object? defaultValue;

    private StoredMember(MemberInfo member, Type type, GenericGetter? getter, GenericSetter? setter, object? defaultValue)
    {
        FieldNumber = NumberOf(member);
        this.type = Nullable.GetUnderlyingType(type) ?? type;
        this.getter = getter ?? throw new NotSupportedException($"{member.DeclaringType}.{member.Name} can't be read.");
        this.setter = setter ?? throw new NotSupportedException($"{member.DeclaringType}.{member.Name} can't be written.");
        this.defaultValue = defaultValue;
        IsOptional = Nullable.GetUnderlyingType(type) is not null;
        if (!IsSupported)
            throw new NotSupportedException($"Unsupported type {type} of {member.DeclaringType}.{member.Name}");
    }

    public int FieldNumber { get; }

    private bool IsOptional { get; }

    private bool IsSupported =>
        type == typeof(string) || type == typeof(uint[])
            || Type.GetTypeCode(type) is TypeCode.Boolean or (>= TypeCode.SByte and <= TypeCode.Double);

    /// <summary>All of a class and its bases, by number.</summary>
    public static StoredMember[] Of(Type itemType) =>
    [
        .. SerializationReflectionHelper.GetOrderedProperties(itemType).Select(property => new StoredMember(
                property,
                property.PropertyType,
                SerializationReflectionHelper.CreateGetMethod(property.DeclaringType!, property),
                SerializationReflectionHelper.CreateSetMethod(property.DeclaringType!, property),
                SerializationReflectionHelper.GetDefaultValue(property)))
            .Concat(SerializationReflectionHelper.GetOrderedFields(itemType).Select(field => new StoredMember(
                field,
                field.FieldType,
                SerializationReflectionHelper.CreateGetField(field.DeclaringType!, field),
                SerializationReflectionHelper.CreateSetField(field.DeclaringType!, field),
                SerializationReflectionHelper.GetDefaultValue(field))))
            .OrderBy(member => member.FieldNumber),
    ];

    /// <summary>Leaves out what a new item holds anyway.</summary>
    public void Write(RootItem item, ProtobufWriter writer)
    {
        object? value = getter(item);
        if (value is null || value.Equals(defaultValue))
            return;

        switch (value)
        {
            case long number when (ulong)number >> 48 == 0:
                writer.WriteVarint(FieldNumber, (ulong)number);
                break;
            case long number:
                writer.WriteFixed64(FieldNumber, (ulong)number);
                break;
            case bool flag when IsOptional:
                writer.WriteVarint(FieldNumber, flag ? 1u : 0u);
                break;
            case bool flag:
                writer.WriteFixed32(FieldNumber, flag ? 1u : 0u);
                break;
            case float number:
                writer.WriteFixed32(FieldNumber, BitConverter.SingleToUInt32Bits(number));
                break;
            case double number:
                writer.WriteFixed64(FieldNumber, BitConverter.DoubleToUInt64Bits(number));
                break;
            case ulong number:
                writer.WriteVarint(FieldNumber, number);
                break;
            case string text:
                writer.WriteBytes(FieldNumber, Encoding.UTF8.GetBytes(text));
                break;
            case uint[] ids:
                writer.WriteBytes(FieldNumber, Write(ids));
                break;
            case uint number:
                writer.WriteFixed32(FieldNumber, number);
                break;
            default:
                writer.WriteFixed32(FieldNumber, unchecked((uint)Convert.ToInt32(value, CultureInfo.InvariantCulture)));
                break;
        }
    }

    public void Read(RootItem item, ref ProtobufReader reader, WireType wire) => setter(item, Read(ref reader, wire));

    private static int NumberOf(MemberInfo member) =>
        SerializationReflectionHelper.GetPropertyAttribute(member)!.PropertyName switch
        {
            "i" => ItemIdFieldNumber,
            "d" => DefinitionIdFieldNumber,
            ['P', .. var number] => int.Parse(number, CultureInfo.InvariantCulture),
            var name =>
                throw new NotSupportedException($"{member.DeclaringType}.{member.Name} is stored as \"{name}\", which is no number."),
        };

    private static ReadOnlySpan<byte> Write(uint[] ids)
    {
        var list = new ProtobufWriter();
        list.WriteVarint(1, (ulong)ids.Length);
        foreach (uint id in ids)
            list.WriteVarint(2, id);
        return list.Written;
    }

    private static uint[] ReadIds(ReadOnlySpan<byte> message)
    {
        var reader = new ProtobufReader(message);
        if (!reader.ReadHeader(out _, out var wire))
            return [];

        // An element takes two bytes at least.
        ulong count = reader.ReadNumber(wire);
        if (count > (ulong)reader.BytesLeft / 2)
            throw new InvalidDataException("A list in the save is shorter than it says.");

        uint[] ids = new uint[count];
        for (int i = 0; reader.ReadHeader(out _, out wire); i++)
            ids[i] = (uint)reader.ReadNumber(wire);
        return ids;
    }

    // The setters take exactly the member's own type, in a box.
    private object Read(ref ProtobufReader reader, WireType wire)
    {
        if (type == typeof(string))
            return Encoding.UTF8.GetString(reader.ReadBytes());
        if (type == typeof(uint[]))
            return ReadIds(reader.ReadBytes());

        ulong number = reader.ReadNumber(wire);
        if (type.IsEnum)
            return Enum.ToObject(type, (int)number);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int64 => (long)number,
            TypeCode.UInt32 => (uint)number,
            TypeCode.Int32 => (int)number,
            TypeCode.Boolean => number != 0,
            TypeCode.Byte => (byte)number,
            TypeCode.SByte => (sbyte)number,
            TypeCode.Int16 => (short)number,
            TypeCode.UInt16 => (ushort)number,
            TypeCode.Single => BitConverter.UInt32BitsToSingle((uint)number),
            TypeCode.Double => BitConverter.UInt64BitsToDouble(number),
            _ => number,
        };
    }
}

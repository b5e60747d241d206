/*
 * Rebuilds objects from a stream by the type the caller asks for, so reads must follow the order
 * of the writes exactly. Deserialize settles nullables and enumerations, then tries the plain
 * types, then the structured ones, whose items and members lead back into it. Type names stand in
 * the stream only for collections and for values whose exact type the declaration leaves open;
 * BinaryTypes turns them into types. Members carry no names and are told apart by their order
 * alone.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;
using System.Text;
using Common.Serialization.Core;
using Common.Utility;

namespace Common.Serialization.Binary;

/// <summary>Reads what <see cref="BinarySerializer"/> wrote. The stream stays open.</summary>
public sealed class BinaryDeserializer(Stream stream) : BinaryReader(stream, Encoding.UTF8, leaveOpen: true)
{
    public T? Deserialize<T>() => (T?)Deserialize(typeof(T));

    public object? Deserialize(Type type)
    {
        // Nested data recurses through here; too deep a nesting throws an exception that can be
        // caught, where a stack overflow would end the process.
        RuntimeHelpers.EnsureSufficientExecutionStack();
        // A flag precedes the value: an int? of 5 is the bytes 01 05 00 00 00, and null is a
        // single 00.
        if (Nullable.GetUnderlyingType(type) is { } inner)
            return ReadBoolean() ? Deserialize(inner) : null;
        // Must come before the plain types, as the type code of an enumeration is that of its
        // underlying integer, and a number would be read where a name stands.
        if (type.IsEnum)
            return Enum.Parse(type, ReadString());
        // Null means that the type is not plain and nothing has been read yet, since no plain
        // value is null.
        return ReadPlain(type) ?? ReadStructured(type);
    }

    private object? ReadPlain(Type type) => Type.GetTypeCode(type) switch
    {
        TypeCode.Boolean => ReadBoolean(),
        TypeCode.Byte => ReadByte(),
        TypeCode.SByte => ReadSByte(),
        TypeCode.Char => ReadChar(),
        TypeCode.Int16 => ReadInt16(),
        TypeCode.UInt16 => ReadUInt16(),
        TypeCode.Int32 => ReadInt32(),
        TypeCode.UInt32 => ReadUInt32(),
        TypeCode.Int64 => ReadInt64(),
        TypeCode.UInt64 => ReadUInt64(),
        TypeCode.Single => ReadSingle(),
        TypeCode.Double => ReadDouble(),
        TypeCode.Decimal => ReadDecimal(),
        TypeCode.String => ReadString(),
        TypeCode.DateTime => DateTime.FromBinary(ReadInt64()),
        _ when type == typeof(TimeSpan) => new TimeSpan(ReadInt64()),
        _ when type == typeof(Guid) => new Guid(ReadBytes(16)),
        _ when type.IsPrimitive => throw new ArgumentException($"Unsupported primitive type: {type.Name}"),
        _ => null,
    };

    private object ReadStructured(Type type)
    {
        if (type == typeof(ValueWithType))
            return ReadWithType();
        // Asked before collections, because a dictionary is a collection of pairs as well.
        if (DictionaryAccess.Of(type) is not null)
            return ReadDictionary(type);
        return CollectionAccess.Of(type) is not null ? ReadList(type) : ReadMembers(type);
    }

    private ValueWithType ReadWithType()
    {
        // An empty name stands for no type and no value, and nothing follows it.
        string name = ReadString();
        if (name.Length == 0)
            return new ValueWithType();

        var type = BinaryTypes.Find(name);
        return new ValueWithType { Type = type, Value = Deserialize(type) };
    }

    private object ReadList(Type type)
    {
        int count = ReadInt32();
        // Read even when the count is zero, or the next read would begin in the wrong place.
        var elementType = BinaryTypes.Find(ReadString());
        var items = new List<object?>();
        for (int index = 0; index < count; index++)
            items.Add(ReadItem(elementType));

        // An array needs its length when it is made, which is why the items are gathered first.
        if (type.IsArray)
            return CollectionAccess.Of(elementType.MakeArrayType())!.CreateArray(items, (item, _) => item);

        object list = CreateDeclared(type, typeof(List<>).MakeGenericType(elementType));
        // Taken from the type of the object made, since the declared one may be just an interface.
        var access = CollectionAccess.Of(list.GetType())!;
        foreach (object? item in items)
            access.Add(list, item);
        return list;
    }

    private object ReadDictionary(Type type)
    {
        int count = ReadInt32();
        var keyType = BinaryTypes.Find(ReadString());
        var valueType = BinaryTypes.Find(ReadString());
        object dictionary = CreateDeclared(type, typeof(Dictionary<,>).MakeGenericType(keyType, valueType));
        var access = DictionaryAccess.Of(dictionary.GetType())!;
        for (int index = 0; index < count; index++)
            access.Add(dictionary, ReadItem(keyType), ReadItem(valueType));
        return dictionary;
    }

    /// <summary>
    /// An IList&lt;int&gt; gets a List&lt;int&gt;, while a class derived from List&lt;int&gt;
    /// cannot hold one and is created itself.
    /// </summary>
    private static object CreateDeclared(Type declared, Type standard) =>
        ReflectionHelper.CreateDefaultInstance(declared.IsAssignableFrom(standard) ? standard : declared);

    private object? ReadItem(Type type)
    {
        // A sealed type, such as int or string, leaves no doubt about the item's type, so the
        // value follows directly. Otherwise a type name precedes each item, as it may be of a
        // derived type.
        if (type.IsSealed)
            return Deserialize(type);

        var item = ReadWithType();
        // Where the declared item is the wrapper, it is kept whole; elsewhere only its value
        // counts.
        return type == typeof(ValueWithType) ? item : item.Value;
    }

    private object ReadMembers(Type type)
    {
        try
        {
            object target = ReflectionHelper.CreateDefaultInstance(type);
            // The target is replaced by what each setter returns, so a setter may hand back
            // another object than it was given.
            foreach (var member in BinaryMember.Of(type))
                target = ReadMember(target, type, member);
            return target;
        }
        catch (Exception failure)
        {
            throw new SerializationException($"Unsupported type: {type.Name}", failure);
        }
    }

    private object ReadMember(object target, Type type, BinaryMember member)
    {
        try
        {
            return member.Setter!(target, Deserialize(member.Type));
        }
        catch (Exception failure)
        {
            // Each level of nesting adds its own member to the chain of inner exceptions, so the
            // chain shows the path to the value that failed.
            throw new SerializationException(
                $"Unable to deserialize {member.Kind} {type.FullName}.{member.Name}.", failure);
        }
    }
}

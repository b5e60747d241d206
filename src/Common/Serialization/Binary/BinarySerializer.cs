using System.Collections;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;
using System.Text;
using Common.Serialization.Core;

namespace Common.Serialization.Binary;

/// <summary>Writes values by their declared type. The stream stays open.</summary>
public sealed class BinarySerializer(Stream stream) : BinaryWriter(stream, Encoding.UTF8, leaveOpen: true)
{
    public void Serialize(object o)
    {
        ArgumentNullException.ThrowIfNull(o);
        Serialize(o, o.GetType());
    }

    public void Serialize(object? o, Type type)
    {
        RuntimeHelpers.EnsureSufficientExecutionStack();
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            Write(o is not null);
            if (o is not null)
                Serialize(o, inner);
        }
        else if (type == typeof(string))
        {
            Write((string?)o ?? string.Empty);
        }
        else if (type.IsEnum)
        {
            Write(o!.ToString()!);
        }
        else if (!type.IsValueType || !TryWritePlain(o, type))
        {
            WriteStructured(o, type);
        }
    }

    private bool TryWritePlain(object? o, Type type)
    {
        switch (o)
        {
            case bool value:
                Write(value);
                break;
            case byte value:
                Write(value);
                break;
            case sbyte value:
                Write(value);
                break;
            case char value:
                Write(value);
                break;
            case short value:
                Write(value);
                break;
            case ushort value:
                Write(value);
                break;
            case int value:
                Write(value);
                break;
            case uint value:
                Write(value);
                break;
            case long value:
                Write(value);
                break;
            case ulong value:
                Write(value);
                break;
            case float value:
                Write(value);
                break;
            case double value:
                Write(value);
                break;
            case decimal value:
                Write(value);
                break;
            case DateTime value:
                Write(value.ToBinary());
                break;
            case TimeSpan value:
                Write(value.Ticks);
                break;
            case Guid value:
                Write(value.ToByteArray());
                break;
            default:
                return type.IsPrimitive ? throw new ArgumentException($"Unsupported primitive type: {type.Name}") : false;
        }

        return true;
    }

    private void WriteStructured(object? o, Type type)
    {
        if (type == typeof(ValueWithType))
            WriteWithType((ValueWithType)o!);
        else if (DictionaryAccess.Of(type) is { } dictionary)
            WriteDictionary(o!, dictionary);
        else if (CollectionAccess.Of(type) is { } collection)
            WriteList((IEnumerable)o!, collection.ElementType);
        else
            WriteMembers(o, type);
    }

    private void WriteWithType(ValueWithType item)
    {
        Write(item.Type is null ? string.Empty : BinaryTypes.NameOf(item.Type));
        if (item.Type is not null)
            Serialize(item.Value, item.Type);
    }

    private void WriteList(IEnumerable list, Type elementType)
    {
        object?[] items = [.. list];
        Write(items.Length);
        Write(BinaryTypes.NameOf(elementType));
        foreach (object? item in items)
            WriteItem(item, elementType);
    }

    private void WriteDictionary(object dictionary, DictionaryAccess access)
    {
        KeyValuePair<object, object?>[] entries = [.. access.Entries(dictionary)];
        Write(entries.Length);
        Write(BinaryTypes.NameOf(access.KeyType));
        Write(BinaryTypes.NameOf(access.ValueType));
        foreach (var (key, value) in entries)
        {
            WriteItem(key, access.KeyType);
            WriteItem(value, access.ValueType);
        }
    }

    // Of a type that others can derive from, the item may be any of them.
    private void WriteItem(object? item, Type type)
    {
        if (type.IsSealed)
            Serialize(item, type);
        else
            WriteWithType(item as ValueWithType ?? new ValueWithType(item));
    }

    private void WriteMembers(object? o, Type type)
    {
        try
        {
            ArgumentNullException.ThrowIfNull(o);
            foreach (var member in BinaryMember.Of(type))
                Serialize(member.Getter!(o), member.Type);
        }
        catch (Exception failure)
        {
            throw new SerializationException($"Unsupported type: {type.Name}", failure);
        }
    }
}

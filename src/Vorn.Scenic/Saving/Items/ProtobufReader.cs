using System.Buffers.Binary;

namespace Vorn.Scenic;

/// <summary>Reads the fields of a protocol-buffers message. The bytes come from a file: nothing in them is trusted.</summary>
internal ref struct ProtobufReader(ReadOnlySpan<byte> message)
{
    private ReadOnlySpan<byte> rest = message;

    public readonly int BytesLeft => rest.Length;

    /// <summary>Steps to the next field, whose value must then be read or skipped.</summary>
    public bool ReadHeader(out int field, out WireType type)
    {
        field = 0;
        type = default;
        if (rest.IsEmpty)
            return false;

        ulong header = ReadVarint();
        field = checked((int)(header >> 3));
        type = (WireType)(header & 7);
        return true;
    }

    public ulong ReadVarint()
    {
        ulong value = 0;
        for (int shift = 0; shift < 64; shift += 7)
        {
            byte part = Take(1)[0];
            value |= (ulong)(part & 0x7F) << shift;
            if (part < 0x80)
                return value;
        }

        throw new InvalidDataException("A number in the save does not end.");
    }

    public uint ReadFixed32() => BinaryPrimitives.ReadUInt32LittleEndian(Take(sizeof(uint)));

    public ulong ReadFixed64() => BinaryPrimitives.ReadUInt64LittleEndian(Take(sizeof(ulong)));

    public ReadOnlySpan<byte> ReadBytes() => Take(ReadVarint());

    /// <summary>A whole number in whichever form it was written.</summary>
    public ulong ReadNumber(WireType type) => type switch
    {
        WireType.Varint => ReadVarint(),
        WireType.Fixed32 => ReadFixed32(),
        WireType.Fixed64 => ReadFixed64(),
        _ => throw new InvalidDataException($"A number in the save is written as {type}."),
    };

    public void Skip(WireType type)
    {
        if (type == WireType.LengthDelimited)
            ReadBytes();
        else
            ReadNumber(type);
    }

    private ReadOnlySpan<byte> Take(ulong length)
    {
        if (length > (ulong)rest.Length)
            throw new InvalidDataException("The save ends too early.");

        var taken = rest[..(int)length];
        rest = rest[(int)length..];
        return taken;
    }
}

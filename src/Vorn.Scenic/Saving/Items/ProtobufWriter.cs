using System.Buffers;
using System.Buffers.Binary;

namespace Vorn.Scenic;

/// <summary>Writes fields of protocol-buffers messages.</summary>
internal sealed class ProtobufWriter
{
    private readonly ArrayBufferWriter<byte> buffer = new(256);

    public ReadOnlySpan<byte> Written => buffer.WrittenSpan;

    public void Clear() => buffer.ResetWrittenCount();

    public void WriteVarint(int field, ulong value)
    {
        WriteHeader(field, WireType.Varint);
        WriteVarint(value);
    }

    public void WriteFixed32(int field, uint value)
    {
        WriteHeader(field, WireType.Fixed32);
        BinaryPrimitives.WriteUInt32LittleEndian(buffer.GetSpan(sizeof(uint)), value);
        buffer.Advance(sizeof(uint));
    }

    public void WriteFixed64(int field, ulong value)
    {
        WriteHeader(field, WireType.Fixed64);
        BinaryPrimitives.WriteUInt64LittleEndian(buffer.GetSpan(sizeof(ulong)), value);
        buffer.Advance(sizeof(ulong));
    }

    public void WriteBytes(int field, ReadOnlySpan<byte> value)
    {
        WriteHeader(field, WireType.LengthDelimited);
        WriteVarint((ulong)value.Length);
        buffer.Write(value);
    }

    private void WriteHeader(int field, WireType type) => WriteVarint(((ulong)field << 3) | (ulong)type);

    private void WriteVarint(ulong value)
    {
        var span = buffer.GetSpan(10);
        int length = 0;
        for (; value > 0x7F; value >>= 7)
            span[length++] = (byte)(value | 0x80);
        span[length++] = (byte)value;
        buffer.Advance(length);
    }
}

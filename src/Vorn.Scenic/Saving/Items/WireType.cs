namespace Vorn.Scenic;

/// <summary>How a field of a protocol-buffers message is laid out.</summary>
internal enum WireType
{
    Varint = 0,
    Fixed64 = 1,
    LengthDelimited = 2,
    Fixed32 = 5,
}

using System.Buffers.Binary;

namespace Vorn.Scenic;

/// <summary>Only which items there are: the id of each and that of its definition, the lowest byte first. No save holds it.</summary>
internal sealed class ProgressSashSerializer : IProgressSerializer
{
    private const int ItemLength = 2 * sizeof(uint);

    public byte[] Serialize(params ReadOnlySpan<RootItem> items)
    {
        byte[] list = new byte[items.Length * ItemLength];
        for (int i = 0; i < items.Length; i++)
        {
            var place = list.AsSpan(i * ItemLength);
            BinaryPrimitives.WriteUInt32LittleEndian(place, items[i].Id);
            BinaryPrimitives.WriteUInt32LittleEndian(place[sizeof(uint)..], items[i].DefinitionId);
        }

        return list;
    }
}

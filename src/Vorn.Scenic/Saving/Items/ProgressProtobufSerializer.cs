using System.Collections.Concurrent;

namespace Vorn.Scenic;

/// <summary>
/// The items of one group as protocol buffers: field 1 holds an item, whose first field is the id of its definition and
/// whose other fields are the members that differ from those of a new item.
/// </summary>
internal sealed class ProgressProtobufSerializer : IProgressDeserializer
{
    private const int ItemField = 1;

    private static readonly ConcurrentDictionary<Type, StoredMember[]> members = [];

    private readonly ProtobufWriter list = new();
    private readonly ProtobufWriter message = new();

    /// <summary>Lists can be joined by putting one behind the other.</summary>
    public byte[] Serialize(params ReadOnlySpan<RootItem> items)
    {
        list.Clear();
        foreach (var item in items)
        {
            message.Clear();
            message.WriteVarint(StoredMember.DefinitionIdFieldNumber, item.DefinitionId);
            foreach (var member in MembersOf(item.GetType()))
            {
                if (member.FieldNumber != StoredMember.DefinitionIdFieldNumber)
                    member.Write(item, message);
            }

            list.WriteBytes(ItemField, message.Written);
        }

        return list.Written.ToArray();
    }

    /// <summary>Items that the world holds already stay as they are; so the first archive that is read counts.</summary>
    public int Deserialize(ItemManager world, uint groupId, IReadOnlySet<uint> ignoreItems, byte[] content)
    {
        int lost = 0;
        var reader = new ProtobufReader(content);
        while (reader.ReadHeader(out _, out var wire))
        {
            if (wire != WireType.LengthDelimited)
                throw new InvalidDataException($"Group {groupId} of the save holds something that is no item.");
            if (ReadItem(world, groupId, reader.ReadBytes()) is not { } item)
                lost++;
            else if (!ignoreItems.Contains(item.Id) && !world.Roots.Exists(item.Id))
                item.SetManager(world);
        }

        return lost;
    }

    private static StoredMember[] MembersOf(Type type) => members.GetOrAdd(type, StoredMember.Of);

    private static RootItem? ReadItem(ItemManager world, uint groupId, ReadOnlySpan<byte> message)
    {
        var reader = new ProtobufReader(message);
        if (!reader.ReadHeader(out int field, out var wire) || field != StoredMember.DefinitionIdFieldNumber
            || ItemArchive.CreateItem(world, groupId, (uint)reader.ReadNumber(wire)) is not { } item)
        {
            return null;
        }

        var known = MembersOf(item.GetType());
        while (reader.ReadHeader(out field, out wire))
        {
            if (Array.Find(known, member => member.FieldNumber == field) is { } member)
                member.Read(item, ref reader, wire);
            else
                reader.Skip(wire);
        }

        return item;
    }
}

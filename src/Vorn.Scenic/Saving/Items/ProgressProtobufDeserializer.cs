namespace Vorn.Scenic;

/// <summary>Reads what <see cref="ProgressProtobufSerializer"/> has written.</summary>
internal sealed class ProgressProtobufDeserializer : IProgressDeserializer
{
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

    private static RootItem? ReadItem(ItemManager world, uint groupId, ReadOnlySpan<byte> message)
    {
        var reader = new ProtobufReader(message);
        if (!reader.ReadHeader(out int field, out var wire) || field != StoredMember.DefinitionIdFieldNumber
            || ItemArchive.CreateItem(world, groupId, (uint)reader.ReadNumber(wire)) is not { } item)
        {
            return null;
        }

        var known = ProgressProtobufSerializer.MembersOf(item.GetType());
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

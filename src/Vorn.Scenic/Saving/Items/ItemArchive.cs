using System.Globalization;
using System.IO.Compression;
using System.Text;
using Common.Utility;

namespace Vorn.Scenic;

/// <summary>The written groups of a world, each under its id. It is stored as it is; the container compresses it.</summary>
internal static class ItemArchive
{
    /// <param name="groups">The parts of a group are joined.</param>
    public static byte[] Pack(IReadOnlyDictionary<uint, List<byte[]>> groups, string password)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true, Encoding.UTF8))
        {
            foreach (var (group, parts) in groups)
            {
                string name = group.ToString(CultureInfo.InvariantCulture);
                using var entry = archive.CreateEntry(name, CompressionLevel.NoCompression).Open();
                foreach (byte[] part in parts)
                    entry.Write(part);
            }
        }

        return ZipPassword.Lock(stream.ToArray(), password);
    }

    public static IReadOnlyList<KeyValuePair<uint, byte[]>> Unpack(byte[] archive, string password)
    {
        archive = ZipPassword.Unlock(archive, password);
        using var opened = new ZipArchive(new MemoryStream(archive), ZipArchiveMode.Read, leaveOpen: false, Encoding.UTF8);
        List<KeyValuePair<uint, byte[]>> groups = [];
        long rest = SignaturePacker.MaxEntryLength;
        foreach (var entry in opened.Entries)
        {
            byte[] items = SignaturePacker.ReadEntry(entry, rest);
            rest -= items.Length;
            groups.Add(new(uint.Parse(entry.FullName, CultureInfo.InvariantCulture), items));
        }

        return groups;
    }

    /// <summary>Ids of removed items, which stand alone in an archive.</summary>
    public static byte[] WriteIds(IReadOnlyCollection<uint> ids)
    {
        var list = new ProtobufWriter();
        foreach (uint id in ids)
            list.WriteVarint(1, id);
        return list.Written.ToArray();
    }

    public static IReadOnlySet<uint> ReadIds(byte[]? archive, string password)
    {
        HashSet<uint> ids = [];
        foreach (var (_, content) in archive is null ? [] : Unpack(archive, password))
        {
            var reader = new ProtobufReader(content);
            while (reader.ReadHeader(out _, out var wire))
            {
                if (wire != WireType.LengthDelimited)
                {
                    ids.Add((uint)reader.ReadNumber(wire));
                    continue;
                }

                var packed = new ProtobufReader(reader.ReadBytes());
                while (packed.BytesLeft > 0)
                    ids.Add((uint)packed.ReadVarint());
            }
        }

        return ids;
    }

    /// <summary>An item that is still outside the world; nothing if the content no longer has its definition.</summary>
    /// <param name="groupId">Tells the class of items without a definition.</param>
    public static RootItem? CreateItem(ItemManager world, uint groupId, uint definitionId)
    {
        var type = definitionId == 0 ? world.GetGroup(groupId)?.EntityType : world.Definitions.Roots.Find(definitionId)?.ItemType;
        if (type is null || type == typeof(RootItem))
            return null;

        var item = (RootItem)ReflectionHelper.CreateDefaultInstance(type);
        item.DefinitionId = definitionId;
        return item;
    }
}

using System.Collections.Concurrent;

namespace Vorn.Scenic;

/// <summary>
/// The items of one group as protocol buffers: field 1 holds an item, whose first field is the id of its definition and
/// whose other fields are the members that differ from those of a new item.
/// </summary>
internal sealed class ProgressProtobufSerializer : IProgressSerializer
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

    internal static StoredMember[] MembersOf(Type type) => members.GetOrAdd(type, StoredMember.Of);
}

using System.Text;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>The items of one group as text. Only full saves were ever written like this.</summary>
internal sealed class ProgressJsonSerializer : IProgressSerializer
{
    private readonly JsonHandler json = new();

    public byte[] Serialize(IEnumerable<RootItem> items) => Encoding.UTF8.GetBytes(json.ToJson(items.ToList()));

    public void Deserialize(ItemManager world, uint groupId, IReadOnlySet<uint> ignoreItems, byte[] content)
    {
        foreach (var members in json.ToDictionaryList(Encoding.UTF8.GetString(content)) ?? [])
        {
            uint definitionId = members.ContainsKey("d") ? members.GetValue<uint>("d") : 0;
            if (ItemArchive.CreateItem(world, groupId, definitionId) is not { } item)
                continue;

            json.FillObject(item, members.Json);
            item.SetManager(world);
        }
    }
}

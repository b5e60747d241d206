using System.Text;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>Reads items that were written as text. Only full saves ever were.</summary>
internal sealed class ProgressJsonDeserializer : IProgressDeserializer
{
    private readonly JsonHandler json = new();

    public int Deserialize(ItemManager world, uint groupId, IReadOnlySet<uint> ignoreItems, byte[] content)
    {
        int lost = 0;
        foreach (var members in json.ToDictionaryList(Encoding.UTF8.GetString(content)) ?? [])
        {
            uint definitionId = members.ContainsKey("d") ? members.GetValue<uint>("d") : 0;
            if (ItemArchive.CreateItem(world, groupId, definitionId) is not { } item)
            {
                lost++;
                continue;
            }

            json.FillObject(item, members.Json);
            item.SetManager(world);
        }

        return lost;
    }
}

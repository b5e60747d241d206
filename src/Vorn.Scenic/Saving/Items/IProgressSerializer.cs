namespace Vorn.Scenic;

/// <summary>Writes and reads the items of one group.</summary>
internal interface IProgressSerializer
{
    byte[] Serialize(IEnumerable<RootItem> items);

    /// <summary>Puts the items into the world.</summary>
    /// <param name="ignoreItems">Ids of items that have left the world since.</param>
    void Deserialize(ItemManager world, uint groupId, IReadOnlySet<uint> ignoreItems, byte[] content);
}

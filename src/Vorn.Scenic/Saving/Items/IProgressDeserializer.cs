namespace Vorn.Scenic;

/// <summary>Reads the items of one group into the world.</summary>
internal interface IProgressDeserializer
{
    /// <param name="ignoreItems">Ids of items that have left the world since.</param>
    /// <returns>How many items are lost, because the content no longer has their definition.</returns>
    int Deserialize(ItemManager world, uint groupId, IReadOnlySet<uint> ignoreItems, byte[] content);
}

namespace Tormelin;

/// <summary>Takes the tile object that a window is about.</summary>
public interface IScenicTileObjectItemsProcessor
{
    void SetTileObjectItems(IEnumerable<TileObjectItem> items);
}

namespace Tormelin;

/// <summary>Shows the picture of the window's tile object.</summary>
public sealed class DialogueTileObjectIconContainer : DialogueTextureContainerBase, IScenicTileObjectItemsProcessor
{
    /// <summary>Shows what it was before, or what it will become, if there is such a thing.</summary>
    public bool DisplayUpgradeFromItem, DisplayNextLevel;

    private TileObjectItem? tileObjectItem;

    public void SetTileObjectItems(IEnumerable<TileObjectItem> items) => tileObjectItem = items.First();

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        if (Target == null || tileObjectItem is not { } item)
        {
            Finish(null);
            return;
        }

        var other = DisplayUpgradeFromItem ? item.UpgradeFromItems.LastOrDefault()?.Definition as TileObjectDefinition
            : DisplayNextLevel ? item.Definition.GetNextLevel() : null;
        LoadThumbnail(other ?? item.Definition);
    }
}

namespace Vorn.Scenic;

/// <summary>Shows what there is to know of something on the playfield: levels, times, and all that it gives.</summary>
public sealed class DialogueTileObjectItemContainer : DialogueRootItemContainer
{
    private TileObjectItem? item;

    public override void SetItem(RootItem rootItem, long amount)
    {
        item = rootItem as TileObjectItem;
        base.SetItem(rootItem, amount);
    }

    public override void Load(ScenicViewProxy facade)
    {
        Init(facade);
        if (item is { Definition: var definition })
        {
            I18nPlaceholders["level_max"] = definition.GetMaximumBuildingLevel(facade.ItemManager);
            I18nPlaceholders.AddTileObject(definition, facade.ItemManager);
            QueueAll<DialogueDefinitionIconContainer>(icon => icon.SetDefinition(definition));
        }

        HandlePreloadComplete();
        // The icons may come later; nobody has to wait with the rest.
        HandleLoadComplete();
        LoadContent();
    }
}

namespace Vorn.Scenic;

/// <summary>Shows a thing that the player has: "name", "amount", and "amount_max" that he may have.</summary>
public class DialogueRootItemContainer : DialogueBase
{
    public enum State
    {
        Normal = 0,
        Highlight = 1,
    }

    public RootItem? RootItem { get; private set; }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    /// <summary>Shows the markers that point at the thing; they stay.</summary>
    public void SetState(State state)
    {
        if (state != State.Highlight)
            return;

        foreach (var marker in Object.GetAllBelow<WidgetHighlightIcon>(inactive: true))
            ScenicUIHelper.SetActive(marker.Object, true);
    }

    public virtual void SetItem(RootItem rootItem, long amount)
    {
        RootItem = rootItem;
        var definition = rootItem.Definition!;
        I18nPlaceholders.AddName(definition, definition is ResourceDefinition ? amount : 1);
        I18nPlaceholders["amount"] = amount;
        I18nPlaceholders["amount_max"] = definition is ResourceDefinition resource ? resource.StockMaxLimit : definition.Limit;
    }
}

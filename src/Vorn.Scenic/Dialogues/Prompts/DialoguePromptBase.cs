namespace Vorn.Scenic;

/// <summary>
/// A small window with a question or a notice. It may have a picture, shown by every <see cref="DialogueInfoIconContainer"/>
/// below, and a list of amounts.
/// </summary>
public abstract class DialoguePromptBase : DialogueBase, IScenicPromptProcessor
{
    public UIRepositionGrid? ItemsGrid;

    /// <summary>A <see cref="DialoguePromptAmountContainer"/>.</summary>
    public SceneObject? ItemBlueprint;

    private string iconAsset = "";

    public void SetIconAsset(string asset) => iconAsset = asset;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        ScenicUIHelper.HideBlueprints(ItemBlueprint);
        QueueAll<DialogueInfoIconContainer>(icon => icon.SetAsset(iconAsset));
        Prepare();
        HandlePreloadComplete();
        LoadContent();
    }

    public override void Unload()
    {
        base.Unload();
        ItemsGrid?.DestroyChildren();
        iconAsset = "";
    }

    /// <summary>Fills the texts' values and the lists.</summary>
    protected virtual void Prepare()
    {
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandleLoadComplete();
    }

    /// <summary>One row for each amount. Without a list or a template nothing happens.</summary>
    protected void AddRows(UIRepositionGrid? grid, SceneObject? template, IEnumerable<(long Amount, RootDefinition Definition)> amounts)
    {
        if (grid == null || template == null)
            return;

        int count = 0;
        foreach (var (amount, definition) in amounts)
        {
            var item = ScenicUIHelper.CreateChild(grid.Object, template);
            item.Name = $"{++count:000}";
            var row = item.Get<DialoguePromptAmountContainer>()
                ?? throw new InvalidOperationException($"{template}: a row needs a {nameof(DialoguePromptAmountContainer)}.");
            row.SetText(amount, definition);
            PendingLoadContent.Add(row);
        }

        grid.Reposition();
    }
}

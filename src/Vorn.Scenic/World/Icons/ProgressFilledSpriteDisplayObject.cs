namespace Vorn.Scenic;

/// <summary>An icon that fills while its tile object is built, repaired or torn down.</summary>
public sealed class ProgressFilledSpriteDisplayObject : TileObjectDisplayObject, ISpriteBehaviour, IIngameIcon, IScenicCustomDataProcessor
{
    public UiSprite? ProgressIndicator;

    private ScenicViewProxy? facade;
    private TileObjectItem? item;

    public void TriggerStart()
    {
    }

    public void TriggerEnd()
    {
    }

    public void OnSelected(Transform selectedObject)
    {
    }

    public void SetCustomData(ViewCustomDataSet data)
    {
        item = data.Need(this, "item", nameof(TileObjectItem)) as TileObjectItem;
        facade = (ScenicViewProxy?)data.Need(this, "facade", "view proxy");
    }

    public void Reset()
    {
        item = null;
        ProgressIndicator?.Fill = 0;
    }

    protected override void OnUpdate()
    {
        if (item == null || ProgressIndicator == null)
            return;

        ProgressIndicator.Fill = item.GetProgress(facade!.ItemManager.CurrentTick) ?? ProgressIndicator.Fill;
    }
}

using Common.Math;

namespace Vorn.Scenic;

/// <summary>Plays effects over the playfield, between the things that stand there.</summary>
public sealed class IngameEffectsViewComponent(ScenicViewProxy facade, IScenicScene scene) : IngameObjectsViewComponent(facade)
{
    public void AddItemEffect(
        RootItem parentItem, string asset, string? id, Vector3F offset, Vector3F alignment, ViewCustomDataSet? data = null) =>
        Add(new(asset, parentItem, id, offset, alignment, IsOneShot: false, data, ""));

    public void OneShotItemEffect(
        RootItem? parentItem, ViewCustomDataSet? data, string asset, string? id, Vector3F offset, Vector3F? alignment = null) =>
        Add(new(asset, parentItem, id, offset, alignment ?? IngameIconAlignment.CenteredTopFront, IsOneShot: true, data, ""));

    public void OneShotEffect(Vector3F position, Vector3F alignment, string asset, ViewCustomDataSet? data = null) =>
        Add(new(asset, null, null, position, alignment, IsOneShot: true, data, ""));

    public void RemoveEffectFromItem(RootItem? parentItem, string? id) => Remove(parentItem, id);

    public void RemoveAllEffectsFromItem(RootItem? parentItem) => RemoveAll(parentItem);

    private protected override void OnShown(IngameObject shown, IngameObjectRequest request) => shown.DisplayObject.SetScene(scene);
}

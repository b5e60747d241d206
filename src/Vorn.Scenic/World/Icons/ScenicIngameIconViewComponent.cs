using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Shows icons over the playfield and hears when they are tapped.</summary>
public sealed class ScenicIngameIconViewComponent : IngameObjectsViewComponent
{
    private readonly IScenicScene defaultScene, oneShotScene;

    /// <param name="defaultScene">For icons that stay.</param>
    /// <param name="oneShotScene">For icons that go by themselves.</param>
    /// <param name="windowElements">Whose input decides about taps.</param>
    public ScenicIngameIconViewComponent(
        IScenicModuleMediator parentMediator, IScenicScene defaultScene, IScenicScene oneShotScene,
        IEnumerable<ScenicWindowElement> windowElements)
        : base(parentMediator.Facade)
    {
        (this.defaultScene, this.oneShotScene) = (defaultScene, oneShotScene);
        foreach (var element in windowElements)
            element.OnInputEvent += HandleInputEvent;
    }

    /// <summary>Gets the icon, the item below it and the icon's id.</summary>
    public event Action<IDisplayObject, RootItem?, string?>? OnIconSelected;

    public void AddItemIcon(
        RootItem parentItem, string asset, string? id, Vector3F offset, Vector3F alignment, ViewCustomDataSet? data = null,
        string content = "") =>
        Add(new(asset, parentItem, id, offset, alignment, IsOneShot: false, data, content));

    public void OneShotItemIcon(
        RootItem? parentItem, ViewCustomDataSet? data, string asset, string? id, Vector3F offset, Vector3F? alignment = null) =>
        Add(new(asset, parentItem, id, offset, alignment ?? IngameIconAlignment.CenteredTopFront, IsOneShot: true, data, ""));

    public void OneShotIcon(Vector3F position, Vector3F alignment, string asset, ViewCustomDataSet? data = null, string content = "") =>
        Add(new(asset, null, null, position, alignment, IsOneShot: true, data, content));

    public void RemoveIcon(RootItem? parentItem, string? id) => Remove(parentItem, id);

    public void RemoveAllIcons(RootItem? parentItem) => RemoveAll(parentItem);

    private protected override void OnShown(IngameObject shown, IngameObjectRequest request)
    {
        shown.DisplayObject.SetScene(request.IsOneShot ? oneShotScene : defaultScene);
        BehaviourOf(shown)?.TriggerStart();
    }

    private protected override void OnExpired(IngameObject shown) => BehaviourOf(shown)?.TriggerEnd();

    private void HandleInputEvent(ScenicWindowElement sender, InputEventArgs args)
    {
        if (args.InputHandler.Hover.Hits is [var nearest, ..] && Find(nearest.Transform.Object) != null)
            args.InputHandler.Hover.OfferTap();
        if (args.InputHandler.Clicked != ScenicInputHandler.EventTarget.World || Camera.Main is not { } camera)
            return;

        var ray = camera.ScreenToRay(new Vector3(args.InputHandler.ClickPosition, 0));
        if (!ScenicCollision.Raycast(ray, out var hit, camera.Mask) || hit.Transform.Parent == null
            || Find(hit.Transform.Object) is not { } icon || IsUnderMist(icon))
        {
            return;
        }

        args.Use();
        // It may go, and a double click would reach what stands behind it. A workshop's next one asks for the next order.
        if (icon.ParentItem is not TileObjectItem { Definition.Family: Family.HarvestBuildingCrafting })
            UiEvents.HasAnswered();
        BehaviourOf(icon)?.OnSelected(hit.Transform);
        OnIconSelected?.Invoke(icon.DisplayObject, icon.ParentItem, icon.Id);
    }

    /// <summary>Under the mist a tap belongs to the land, which is then offered for sale.</summary>
    private bool IsUnderMist(IngameObject icon) => icon is { IsDynamic: true, ParentItem: TileObjectItem item }
        && !item.IsPartlyInsideOwningPlayfieldZones(Facade.ItemManager.Playfields.First!);

    private IngameObject? Find(SceneObject part)
    {
        for (int i = 0; i < ShownObjects.Count; i++)
        {
            if (part.IsWithin(ShownObjects[i].DisplayObject.Transform.Object))
                return ShownObjects[i];
        }

        return null;
    }
}

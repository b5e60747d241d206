using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>Holds the pictures of all tile objects that stand on the playfield, and finds the one that is tapped.</summary>
public sealed class ScenicTileObjectMainViewComponent
{
    private readonly ScenicTileObjectMainMediator mediator;
    private readonly IScenicScene scene;
    private readonly HashSet<TileObjectItem> items = [];

    // The last order for each tile object: only this one is still wanted when it arrives.
    private readonly Dictionary<TileObjectItem, object> loadJobs = [];

    /// <param name="windowElements">Whose input decides about taps.</param>
    public ScenicTileObjectMainViewComponent(
        ScenicTileObjectMainMediator mediator, IScenicScene scene, IEnumerable<ScenicWindowElement> windowElements)
    {
        (this.mediator, this.scene) = (mediator, scene);
        foreach (var element in windowElements)
            element.OnInputEvent += HandleInputEvent;
    }

    /// <summary>A tile object has got its picture, or another one.</summary>
    public event Action<TileObjectItem, IDisplayObject>? RepresentationLoaded;

    public IReadOnlyCollection<TileObjectItem> Items => items;

    private ScenicRepresentationManager Representations => mediator.Facade.RepresentationManager;

    public bool HasItem(TileObjectItem item) => items.Contains(item);

    /// <summary>An upgraded building keeps the look of the old one until its own has loaded.</summary>
    public void AddItem(TileObjectItem item)
    {
        if (item.UpgradeFromItems.FirstOrDefault(items.Contains) is { } predecessor
            && TakeRepresentation(predecessor) is { } representation)
        {
            AddRepresentation(item, representation);
        }

        items.Add(item);
    }

    public void RemoveItem(TileObjectItem item)
    {
        TakeRepresentation(item)?.Destroy();
        items.Remove(item);
    }

    /// <summary>It stands elsewhere now, or looks the other way.</summary>
    public void UpdateItem(TileObjectItem item)
    {
        if (Representations.ContainsItemRepresentation(item))
            Place(item, Representations.GetItemRepresentation(item)!);
    }

    public void SetAsset(TileObjectItem item, string asset, ushort level)
    {
        object job = new();
        loadJobs[item] = job;
        ScenicTileObjectRepresentationFactory.Load([item], [asset], [level], built => ShowWhenRead(item, built.Values.Single(), job),
            mediator.Facade.ResourceManager);
    }

    private static void Place(TileObjectItem item, IDisplayObject representation)
    {
        // In this order, so that followers of the object never see it at an empty place.
        representation.SetPosition(new Vector3F(item.PositionTileX, 0, item.PositionTileZ));
        representation.SetRotation(TileObjectDisplayObject.ConvertRotation(item.Rotation));
    }

    /// <summary>A building site stays until the pictures of its building can be drawn.</summary>
    private void ShowWhenRead(TileObjectItem item, SceneObject built, object job)
    {
        if (!Representations.ContainsItemRepresentation(item))
        {
            Show(item, built, job);
            return;
        }

        bool isRead = false;
        var pages = built.GetAllBelow<SpriteRenderer>(inactive: true).Select(part => part.Picture?.Texture).OfType<Texture>();
        mediator.Facade.ResourceManager.QueuePages([.. pages], () =>
        {
            isRead = true;
            Show(item, built, job);
        });
        if (!isRead)
            built.SetActive(false);
    }

    private void Show(TileObjectItem item, SceneObject built, object job)
    {
        if (loadJobs.GetValueOrDefault(item) != job)
        {
            built.Destroy();
            return;
        }

        built.SetActive(true);
        TakeRepresentation(item)?.Destroy();
        var representation = built.Get<TileObjectDisplayObject>()!;
        AddRepresentation(item, representation);
        RepresentationLoaded?.Invoke(item, representation);
    }

    /// <summary>Those who wait for the picture find it in its place.</summary>
    private void AddRepresentation(TileObjectItem item, IDisplayObject representation)
    {
        representation.SetScene(scene);
        Place(item, representation);
        Representations.AddItemRepresentation(item, representation);
    }

    private IDisplayObject? TakeRepresentation(TileObjectItem item)
    {
        loadJobs.Remove(item);
        return Representations.ContainsItemRepresentation(item) ? Representations.RemoveItemRepresentation(item) : null;
    }

    private void HandleInputEvent(ScenicWindowElement sender, InputEventArgs args)
    {
        if (args.InputHandler.Hover.Hits is { IsEmpty: false } hovered && Find(hovered) != null)
            args.InputHandler.Hover.OfferTap();
        if (args.InputHandler.Clicked != ScenicInputHandler.EventTarget.World)
            return;

        var camera = mediator.Facade.CameraManager.MainCamera;
        var ray = camera.ScreenPointToRay(new Vector3(args.InputHandler.ClickPosition, 0));
        if (Find(ScenicCollision.RaycastAll(ray, camera.CullingMask)) is not { Model: { } item } tapped)
            return;

        args.Use();
        // The click may collect or raise something. A double click would open its window too, which only a workshop's player wants.
        if (item.Definition.Family != Family.HarvestBuildingCrafting)
            UiEvents.HasAnswered();
        var point = ScenicConfig.IsometricTransform.ScreenToSpace(new Vector3F(ray.Origin.X, ray.Origin.Y, 0));
        mediator.OnAccessTileObject(item, point - tapped.Position);
    }

    /// <summary>The nearest one on the player's land. Anything else before it is in the way.</summary>
    private TileObjectDisplayObject? Find(ReadOnlySpan<ScenicRaycastHit> hits)
    {
        var playfield = mediator.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;
        foreach (var hit in hits)
        {
            var displayObject = hit.Transform.Object.Get<TileObjectDisplayObject>()
                ?? hit.Transform.Parent?.Object.Get<TileObjectDisplayObject>();
            if (displayObject?.Model is not { } item)
                return null;
            if (item.IsPartlyInsideOwningPlayfieldZones(playfield))
                return displayObject;
        }

        return null;
    }
}

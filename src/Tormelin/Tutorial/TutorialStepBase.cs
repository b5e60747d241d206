using System.Numerics;
using Common.Math;
using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>The guidance of one quest: arrows over the playfield, markers in the windows, and a glide of the camera.</summary>
public abstract partial class TutorialStepBase(TutorialMediator parentMediator)
{
    public const string Arrow = "Sprites/sprite_arrow01", IconId = "tutorial";

    private const float GlideSeconds = 0.75f, UpperPart = 0.85f;

    // In parts of the screen: how near to its edge a thing counts as hidden, and how far from its middle a glide leaves it.
    private const float Rim = 0.2f, OffCenter = 0.225f;

    private static readonly Vector3F arrowOffset = new(0, -2, 0);

    protected TutorialMediator ParentMediator => parentMediator;

    protected ItemManager ItemManager => parentMediator.Model.RequireProxy<PlayerProxy>().ItemManager;

    /// <summary>The quest has begun to run.</summary>
    public abstract void OnEnable();

    /// <summary>The quest is done.</summary>
    public abstract void OnDisable();

    /// <summary>One of its tasks is done.</summary>
    public virtual void OnProgress(uint taskDefinitionId)
    {
    }

    public virtual void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
    }

    protected static bool IsOf(TileObjectItem item, TargetDefinitionId target) => item.Definition.Id == (uint)target;

    protected static bool IsRipe(TileObjectViewState state) => state is WaitForHarvestHalf or WaitForHarvestFull;

    /// <summary>Neither a building site nor broken nor lifted.</summary>
    protected static bool IsWorking(TileObjectViewState state) => IsRipe(state) || state is Idle or Producing;

    protected TileObjectItem[] GetTileObjects(TargetDefinitionId target, Func<TileObjectViewState, bool>? state = null) =>
        [.. ItemManager.TileObjects.GetEntriesByDefinition((uint)target, false).Where(item => state?.Invoke(item.ViewState) != false)];

    protected void SetHighlightIcon(bool state, RootItem item, string iconId, Vector3F offset) => parentMediator.View.SendNotification(state
        ? new ScenicIngameIconSetNotification { Item = item, Offset = offset, Asset = Arrow, IconId = iconId }
        : new ScenicIngameIconRemoveNotification { Item = item, IconId = iconId });

    /// <summary>Arrows appear only on the player's land. If he sees none of them, the camera goes to the nearest.</summary>
    protected void SetTileObjectHighlightIcon(bool state, params TileObjectItem[] items)
    {
        var candidates = SetArrowsOnly(state, items);
        if (state)
            BringIntoSight(candidates);
    }

    /// <summary>Leaves the camera alone: a harvest that ripens or is collected must not pull the land from under the pointer.</summary>
    /// <returns>The items whose arrow was set or removed.</returns>
    protected TileObjectItem[] SetArrowsOnly(bool state, params TileObjectItem[] items)
    {
        var candidates = Array.FindAll(items, item => !state || item.IsPartlyInsideOwningPlayfieldZones(parentMediator.PlayfieldItem));
        foreach (var item in candidates)
            SetHighlightIcon(state, item, IconId, arrowOffset);
        return candidates;
    }

    protected void BringIntoSight(TileObjectItem[] items)
    {
        if (items.Length > 0 && !items.Any(item => IsInSight(item)))
            FocusObject(items.MinBy(DistanceFromMiddle)!);
    }

    private float DistanceFromMiddle(TileObjectItem item) => GetDisplayObject(item) is { } shown
        ? ((ToViewport(shown.Position + OuterPoint(shown)) - new Vector2(0.5f)) * Screen.Size).Length() : float.MaxValue;

    /// <param name="beside">Asks for the ground so many tiles from the item.</param>
    protected bool IsInSight(RootItem item, Vector3F? beside = null) => GetDisplayObject(item) is not { } shown
        || ToViewport(shown.Position + (beside ?? OuterPoint(shown))) is { X: >= Rim and <= 1 - Rim, Y: >= Rim and <= 1 - Rim };

    /// <summary>Glides only as far as needed: the item stays on the side of the screen from which it comes.</summary>
    /// <param name="beside">Asks for the ground so many tiles from the item.</param>
    protected void FocusObject(TileObjectItem item, Vector3F? beside = null)
    {
        if (GetDisplayObject(item) is not { } shown)
            return;

        var camera = parentMediator.Facade.CameraManager.MainCamera;
        var (point, middle) = (beside ?? OuterPoint(shown), new Vector2(0.5f));
        var way = middle - ToViewport(shown.Position + point);
        if (way == Vector2.Zero)
            return;

        var shift = camera.ViewportToWorldPoint(new(middle + (OffCenter * Vector2.Normalize(way)), 0)) - camera.Position;
        parentMediator.View.SendNotification(new ScenicCameraFocusTileObjectNotification
        {
            TileObjectItem = item,
            Offset = new Vector3F(shift.X, shift.Y, 0) + ScenicConfig.IsometricTransform.SpaceToScreen(point),
            Duration = GlideSeconds,
        });
    }

    /// <summary>Lights one button in the windows of one kind of thing.</summary>
    protected void SetMarkers(UISection section, TargetDefinitionId target) => SetMarkers(new([section], [(uint)target]));

    /// <summary>In place of those that this step has set before.</summary>
    protected void SetMarkers(TutorialMarkers markers)
    {
        RemoveMarkers();
        parentMediator.Markers.Add(this, markers);
        Relight();
    }

    protected void RemoveMarkers()
    {
        if (!parentMediator.Markers.Remove(this, out var markers))
            return;

        HighlightHudButton(false, markers.HudButton);
        Relight();
    }

    /// <summary>All steps share what the windows look at, so those of the others are lit again.</summary>
    private void Relight()
    {
        TutorialCondition.ResetSections();
        var all = parentMediator.Markers.Values;
        foreach (var markers in all.Any(one => one.IsDetour) ? all.Where(one => one.IsDetour) : all)
            Light(markers);
    }

    private void Light(TutorialMarkers markers)
    {
        foreach (uint id in markers.Categories)
            TutorialCondition.CategoryDefinitionId = id;
        foreach (uint id in markers.Targets)
            TutorialCondition.TargetDefinitionId = id;
        TutorialCondition.SetSections(markers.Sections);
        HighlightHudButton(true, markers.HudButton);
    }

    private void HighlightHudButton(bool state, UISection section)
    {
        if (section == UISection.None)
            return;

        foreach (var marker in parentMediator.Facade.WindowManager.Root.Container!.Object.GetAllBelow<TutorialCondition>(inactive: true))
        {
            if (marker.Section == section)
                marker.SetState(state);
        }
    }

    /// <summary>What leaves the screen first: in its upper half a thing's top, in the lower its foot.</summary>
    private Vector3F OuterPoint(IDisplayObject shown) => new(0, ToViewport(shown.Position).Y < 0.4f ? 0 : UpperPart * shown.Size.Y, 0);

    private IDisplayObject? GetDisplayObject(RootItem item) => parentMediator.Facade.RepresentationManager is var shown
        && shown.ContainsItemRepresentation(item) ? shown.GetItemRepresentation(item) : null;

    private Vector2 ToViewport(Vector3F place) => parentMediator.Facade.CameraManager.MainCamera
        .WorldToViewportPoint(ScenicConversionHelper.CommonToScenic(ScenicConfig.IsometricTransform.SpaceToScreen(place))).AsVector2();
}

using System.Numerics;

namespace Tormelin;

/// <summary>Finds the land under the mist that a tap means, and lights it up. <see cref="GroundsMediator"/> draws the lands.</summary>
public sealed class ScenicPlayfieldMainViewComponent
{
    private static readonly Color32 Gold = new(255, 190, 40), Rim = new(170, 98, 16), Shine = new(255, 248, 214);

    private readonly ScenicViewProxy facade;
    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> playfieldZoneHighlighted = [];

    // The lands that are not the player's, and whether they border on his.
    private (PlayfieldZoneDefinition Zone, bool IsAdjacent)[] forSale = [];

    public ScenicPlayfieldMainViewComponent(IScenicModuleMediator parentMediator, IEnumerable<ScenicWindowElement> windowElements)
    {
        facade = parentMediator.Facade;
        foreach (var element in windowElements)
            element.OnInputEvent += HandleInputEvent;
        UpdatePlayfield();
    }

    public event Action<PlayfieldZoneDefinition>? OnZoneSelected;

    public void UpdatePlayfield() => forSale =
    [
        .. PlayfieldZoneDefinition.GetNotOwningZonesDefinitions(facade.ItemManager)
            .Select(zone => (zone, GetAdjacentPlayfieldZones(zone).Any())),
    ];

    /// <summary>The player's lands that share an edge with the zone; a corner is not enough.</summary>
    public IEnumerable<PlayfieldZoneDefinition> GetAdjacentPlayfieldZones(PlayfieldZoneDefinition zone) =>
        PlayfieldZoneDefinition.GetOwningZonesDefinitions(facade.ItemManager)
            .Where(owned => owned != zone && ShareEdge(owned.Area, zone.Area));

    public void HighlightPlayfieldZones(PlayfieldZoneDefinition[] zones, bool status)
    {
        foreach (var zone in zones)
            (status ? GetHighlight(zone) : playfieldZoneHighlighted.GetValueOrDefault(zone))?.SetActive(status);
    }

    private SceneObject GetHighlight(PlayfieldZoneDefinition zone)
    {
        if (!playfieldZoneHighlighted.TryGetValue(zone, out var highlight))
        {
            playfieldZoneHighlighted[zone] = highlight = new TileShapes()
                .Frame(zone.Area, (-0.24f, Rim.Faded(0)), (-0.19f, Rim), (-0.13f, Gold), (0.13f, Gold), (0.19f, Rim),
                    (0.24f, Gold.Faded(0.75f)), (1.8f, Gold.Faded(0.2f)))
                .Dashes(zone.Area, 0.12f, Shine)
                .Build("zoneHighlight", "Misc/playfield_overlay_highlight_material");
            highlight.Add<ZonePulse>();
        }

        return highlight;
    }

    /// <remarks>The areas of neighbours have an edge in common, those of lands that touch at a corner one tile.</remarks>
    private static bool ShareEdge(TileArea a, TileArea b) =>
        b.Overlaps(a with { MinX = a.MinX + 1, MaxX = a.MaxX - 1 }) || b.Overlaps(a with { MinZ = a.MinZ + 1, MaxZ = a.MaxZ - 1 });

    private void HandleInputEvent(ScenicWindowElement sender, InputEventArgs args)
    {
        bool isClick = args.InputHandler.Clicked == ScenicInputHandler.EventTarget.World;
        if (!isClick && !args.InputHandler.Hover.IsAsking)
            return;
        var tile = TileShapes.TileAt(facade.CameraManager.MainCamera.ScreenToWorldPoint(new Vector3(Input.Pointer, 0)).AsVector2());
        foreach (var (zone, isAdjacent) in forSale)
        {
            if (!zone.IsPointInsideZone(tile.X, tile.Z))
                continue;
            if (isAdjacent)
                args.InputHandler.Hover.OfferTap();
            if (isClick)
            {
                OnZoneSelected?.Invoke(zone);
                args.Use();
            }

            return;
        }
    }
}

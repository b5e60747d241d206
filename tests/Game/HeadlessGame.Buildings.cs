using System.Numerics;

namespace Tormelin.Tests;

/// <remarks>Here: what players do with buildings.</remarks>
internal sealed partial class HeadlessGame
{
    private ScenicViewProxy Facade => Game.Mvc.Model.RequireProxy<ScenicViewProxy>();

    /// <summary>Buys a building in the shop and places it where there is room.</summary>
    public TileObjectItem Build(uint definitionId)
    {
        var definition = World.Definitions.TileObjects[definitionId]!;
        var (x, z) = FindRoom(definition);
        Execute(new OfferCreateSingleNotification
        {
            Definition = definition.GetBasicShopOffers()[0],
            Callback = offer => Execute(new PlayfieldTileObjectPlaceOfferNotification
            {
                OfferItem = offer,
                PlayfieldItem = World.Playfields.First!,
                PositionTileX = x,
                PositionTileZ = z,
            }),
        });
        RunUntil(() => World.TileObjects.GetEntryByDefinition(definitionId) != null);
        return World.TileObjects.GetEntryByDefinition(definitionId)!;
    }

    /// <summary>Puts what an offer gives in a building's place.</summary>
    public void Replace(TileObjectItem building, OfferDefinition by) => Execute(new OfferCreateSingleNotification
    {
        Definition = by,
        TradeIns = [building],
        Callback = offer => Execute(new PlayfieldTileObjectReplaceOfferNotification
        {
            OfferItem = offer,
            PlayfieldItem = World.Playfields.First!,
            ReplaceTileObjectItem = building,
        }),
    });

    /// <summary>The first free place on the player's land.</summary>
    public (int X, int Z) FindRoom(TileObjectDefinition definition)
    {
        var home = World.Playfields.First!;
        return Enumerable.Range(0, 400).Select(i => (X: 20 - (i % 20), Z: (i / 20) - 20))
            .First(place => definition.CheckIsTileObjectPlaceableAndCompleteInside(home, place.X, place.Z));
    }

    public bool IsSeen(TileObjectItem building) => Facade.RepresentationManager.ContainsItemRepresentation(building);

    /// <summary>Clicks on what is seen of a building, and waits for the frame in which it answers.</summary>
    public void Tap(TileObjectItem building)
    {
        var shown = Facade.RepresentationManager.GetItemRepresentation(building)!;
        var camera = Facade.CameraManager.MainCamera;
        var middle = shown.Transform.Position + new Vector3(0, shown.Size.Y / 3, 0);
        camera.Position = new Vector3(middle.X, middle.Y, camera.Position.Z);
        var point = camera.WorldToScreenPoint(middle);
        Backend.Input.Pointer = new Vector2(point.X, point.Y);
        (Backend.Input.MouseDown, Backend.Input.MouseUp) = (true, true);
        Step();
        (Backend.Input.MouseDown, Backend.Input.MouseUp) = (false, false);
        Step();
    }
}

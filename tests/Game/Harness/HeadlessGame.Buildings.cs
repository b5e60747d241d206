using System.Numerics;

namespace Tormelin.Tests;

/// <remarks>Here: what players do with buildings.</remarks>
internal sealed partial class HeadlessGame
{
    /// <summary>The first one on any level that is called so: "castle01".</summary>
    public TileObjectItem Building(string name) =>
        World.TileObjects.GetSnapshot().FirstOrDefault(item => item.Definition.Name == name || item.Definition.Name.Split('/')[0] == name)
            ?? throw new InvalidOperationException($"No \"{name}\" stands on the island.");

    /// <inheritdoc cref="Build(uint)"/>
    public TileObjectItem Build(string name) => Build(Definition<TileObjectDefinition>(name).Id);

    /// <summary>Buys a building in the shop and places it where there is room.</summary>
    public TileObjectItem Build(uint definitionId)
    {
        var definition = World.Definitions.TileObjects[definitionId]!;
        var (x, z) = FindRoom(definition);
        var before = World.TileObjects.GetSnapshot().ToHashSet();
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
        RunUntil(() => Built() != null, seconds: 1, $"a new {definition.Name}: can the player have it and pay for it?");
        return Built()!;

        TileObjectItem? Built() =>
            World.TileObjects.GetSnapshot().FirstOrDefault(item => item.Definition == definition && !before.Contains(item));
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

    /// <summary>Shows a building by another tree, as the tutorial does.</summary>
    public TileObjectItem Teach(TileObjectItem building, TileObjectCompositeBaseView tree)
    {
        var hub = Game.Mvc.View.RetrieveMediators(Game.MediatorGroupName).OfType<ScenicTileObjectMainMediator>().Single();
        (tree.Mediator, tree.Item) = (hub, building);
        Send(new ScenicTileObjectUnregisterBehaviourNotification { TileObjectItem = building });
        Send(new ScenicTileObjectRegisterBehaviourNotification { TileObjectItem = building, Composite = tree.Composite });
        Run(0.1);
        return building;
    }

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
        RunUntil(() => IsSeen(building));
        var shown = Facade.RepresentationManager.GetItemRepresentation(building)!;
        Tap(shown.Transform.Position + new Vector3(0, shown.Size.Y / 3, 0));
    }
}

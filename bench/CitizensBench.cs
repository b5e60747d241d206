using Common.Math;
using Vorn.Controller;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>What the largest crowd and an aviary's birds add to a frame of the running game, and what a new street map costs.</summary>
internal static class CitizensBench
{
    private const int StreetTiles = 400;

    public static void Run()
    {
        using var running = new RunningGame();
        var game = running.Game;
        var camera = game.Mvc.Model.RequireProxy<ScenicViewProxy>().CameraManager.MainCamera;
        camera.OrthographicSize = camera.MaxOrthographicSize;
        var world = game.Mvc.Model.RequireProxy<PlayerProxy>().ItemManager;
        var playfield = world.Playfields.First!;
        Give("coins", 10_000_000);
        Give("pearls", 100);
        Give("level", 29);
        Give("joy", 100);
        Give("folk", 100);

        Give("deed", 100);
        foreach (var land in world.Definitions.PlayfieldZones.Entries.Where(land => land.Name != "home").Take(14))
            Offer($"buy {land.Name}",
                offer => Execute(new PlayfieldZoneOfferNotification { OfferItem = offer }));

        var (path, aviary) = (Find<TileObjectDefinition>("path01"), Find<TileObjectDefinition>("birdcage01"));
        var cage = Place(aviary, Tiles().First(tile => aviary.CheckIsTileObjectPlaceableAndCompleteInside(playfield, tile.X, tile.Y)));
        // A grid of streets from the castle outward.
        foreach (var tile in Tiles().Where(tile => (tile.X % 3 == 0 || tile.Y % 3 == 0) && IsFree(path, tile)))
        {
            if (world.Streets.Count < StreetTiles)
                Place(path, tile);
        }

        Settle();
        double before = Measure($"{world.Streets.Count} tiles of street");
        Give("meter_worldlevel", 29);
        foreach (string bird in (string[])["bird_robin", "bird_tit", "bird_owl"])
            Offer($"buy {bird}", offer => Execute(new PlayfieldTileObjectBookWidgetNotification { OfferItem = offer, Owner = cage }));
        Settle();
        var crowd = game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!;
        crowd.SetCreateTaskTimer(-1);
        double after = Measure($"and {crowd.GetTasks().Count} citizens and {world.Widgets.Count} birds");
        Console.WriteLine($"{after - before,6:0} µs more; at most 500");

        var watch = new Stopwatches(1);
        int nodes = 0;
        watch.Run(() =>
        {
            nodes = new StreetRoutes(new NavigationMapStreet(world)).Map.Nodes.Length;
            watch.Lap(0);
        });
        Console.WriteLine($"{watch.Median(0),6:0} µs: a new street map of {nodes} nodes with all its ways; at most 2000");

        static IEnumerable<Vector2I> Tiles() =>
            Enumerable.Range(0, 40 * 40).Select(i => new Vector2I(1 + (i % 40), -1 - (i / 40))).OrderBy(tile => Math.Max(tile.X, -tile.Y));

        T Find<T>(string name)
            where T : RootDefinition => (T)world.Definitions.Roots.Entries.First(definition => definition.Name == name);

        void Execute(Common.Mvc.IControllerNotification notification) => game.Mvc.Controller.ExecuteCommand(notification);

        void Give(string name, long amount) =>
            Execute(new PlayerBookNotification { DefinitionId = Find<RootDefinition>(name).Id, Amount = amount });

        void Offer(string name, Action<OfferItem> take) =>
            Execute(new OfferCreateSingleNotification { Definition = Find<OfferDefinition>(name), Callback = take });

        bool IsFree(TileObjectDefinition definition, Vector2I tile) => definition.CheckIsTileObjectPlaceable(playfield, tile.X, tile.Y);

        TileObjectItem Place(TileObjectDefinition definition, Vector2I tile)
        {
            Offer($"buy {definition.Name}", offer => Execute(new PlayfieldTileObjectPlaceOfferNotification
            {
                OfferItem = offer,
                PlayfieldItem = playfield,
                PositionTileX = tile.X,
                PositionTileZ = tile.Y,
            }));
            return world.TileObjects.First(item => item.Definition == definition);
        }

        void Settle()
        {
            for (int i = 0; i < 600; i++)
            {
                running.Step();
                Thread.Sleep(1);
            }
        }

        double Measure(string what)
        {
            var frames = new Stopwatches(1);
            frames.Run(() =>
            {
                running.Step();
                frames.Lap(0);
            });
            Console.WriteLine($"{frames.Median(0),6:0} µs, {frames.AllocatedPerFrame,5:0} bytes allocated: {what}");
            return frames.Median(0);
        }
    }
}

/*
 * Times the same running game twice, first with streets and an aviary, then after the world level
 * has gone up and three birds have been bought, and prints the difference. Each step builds on the
 * one before: Measure advances the one shared game, so its result includes all that was placed
 * earlier. At the end the building of a street map is timed by itself, without stepping the game.
 */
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
        var world = running.World;
        var playfield = world.Playfields.First!;
        running.Enrich();

        var (path, aviary) = (running.Find<TileObjectDefinition>("path01"), running.Find<TileObjectDefinition>("birdcage01"));
        var tiles = RunningGame.Tiles();
        // Tiles come in growing rings from the corner (1, -1), so the aviary takes the nearest
        // spot where it fits completely; First throws if there is none. It goes before the
        // streets, which could otherwise cut up the room it needs.
        running.Place(aviary, tiles.First(tile => aviary.CheckIsTileObjectPlaceableAndCompleteInside(playfield, tile.X, tile.Y)));
        var cage = world.TileObjects.First(item => item.Definition == aviary);
        // A grid of streets from the castle outward.
        foreach (var tile in tiles.Where(tile => tile.X % 3 == 0 || tile.Y % 3 == 0))
        {
            // Columns 3, 6, 9 and rows -3, -6, -9 carry the streets, which leaves blocks of two by
            // two tiles. The count is read afresh for each tile, so the buying stops at 400 while
            // the loop runs out.
            if (world.Streets.Count < StreetTiles && path.CheckIsTileObjectPlaceable(playfield, tile.X, tile.Y))
                running.Place(path, tile);
        }

        running.Settle();
        double before = Measure($"{world.Streets.Count} tiles of street");
        running.Give("meter_worldlevel", 29);
        foreach (string bird in (string[])["bird_robin", "bird_tit", "bird_owl"])
            running.Buy(bird, offer => new PlayfieldTileObjectBookWidgetNotification { OfferItem = offer, Owner = cage });
        running.Settle();
        var crowd = game.Mvc.View.Mediator<ScenicCitizenTaskMediator>()!;
        crowd.SetCreateTaskTimer(-1);
        // The text is put together before Measure starts, so the numbers of citizens and birds are
        // those at its beginning.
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

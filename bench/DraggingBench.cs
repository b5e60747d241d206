/*
 * Fills the land with things, picks up the castle in edit mode and times frames in which the
 * pointer drags it. The mouse is pressed once and stays held, so the three measurements are parts
 * of one single drag and depend on their order. The local Measure lets the pointer jump between
 * two points beside the shared variable start, and counts how often the castle's figure really
 * changed its place.
 */
using System.Numerics;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>A frame while the castle is dragged over a town that is filled up with paths and ornaments.</summary>
internal static class DraggingBench
{
    private const int TileObjects = 800;

    public static void Run()
    {
        using var running = new RunningGame();
        var (mvc, input) = (running.Game.Mvc, running.Backend.Input);
        var facade = mvc.Model.RequireProxy<ScenicViewProxy>();
        var playfield = running.World.Playfields.First!;
        var stock = playfield.PersistentStock;
        running.Enrich();
        TileObjectDefinition[] things = [.. ((string[])["path01", "flowers01", "hedge01"]).Select(running.Find<TileObjectDefinition>)];
        foreach (var tile in RunningGame.Tiles())
        {
            // The number of things that stand chooses the next one, so path, flowers and hedge
            // take turns. Where one does not fit the number stays, and the same thing is tried on
            // the next tile.
            var thing = things[stock.Count % things.Length];
            if (stock.Count < TileObjects && thing.CheckIsTileObjectPlaceable(playfield, tile.X, tile.Y))
                running.Place(thing, tile);
        }

        running.Settle();
        Console.WriteLine($"{stock.Count,6} things stand on the land");
        var item = stock.OfType<TileObjectItem>().First(thing => thing.Definition.Asset == "castle01");
        mvc.View.SendNotification(new ScenicTileObjectEditEnableNotification());
        mvc.View.SendNotification(new ScenicTileObjectEditSetItemNotification { Item = item, Options = [ViewEventAction.Rotate] });
        // One second of game time passes in edit mode before the figure is asked for.
        for (int i = 0; i < 60; i++)
            running.Step();
        var figure = facade.RepresentationManager.GetItemRepresentation(item)!;
        var camera = facade.CameraManager.MainCamera;
        var start = camera.WorldToScreenPoint(Playfield.Middle(item.PositionTileX, item.PositionTileZ)).AsVector2();
        (input.Pointer, input.MouseDown, input.MouseHeld) = (start, true, true);
        // This frame sees the press. After it only MouseHeld stays set, else each later frame
        // would press anew.
        running.Step();
        input.MouseDown = false;
        Measure(2, "within one tile; at most 2000, and nothing");
        Measure(200, "to another tile in each frame; at most 2000");
        // The tiles of the land begin at X = 1, so X = -2 lies outside it.
        var shore = Playfield.Middle(-2, item.PositionTileZ - 2);
        camera.Position = shore with { Z = camera.Position.Z };
        // Measure reads this variable when it runs, so the new value moves the drag to the shore.
        // It must be computed after the camera has moved, because the point on the screen depends
        // on the camera.
        start = camera.WorldToScreenPoint(shore).AsVector2();
        Measure(2, "beyond the border of the land; at most 2000, and nothing");

        void Measure(float pixels, string what)
        {
            var watch = new Stopwatches(1);
            int frame = 0, moves = 0;
            watch.Run(() =>
            {
                var before = figure.Position;
                // Gives 0, 2, 0, 2 for two pixels, and 0, 200, 0, 200 for the long way: the
                // pointer changes its place in each frame but does not wander off.
                input.Pointer = start + new Vector2(frame++ % 2 * pixels, 0);
                running.Step();
                // Frames of the warm-up count here too, so there can be more moves than measured
                // frames.
                moves += figure.Position == before ? 0 : 1;
                watch.Lap(0);
            });
            Console.WriteLine($"{watch.Median(0),6:0} µs, {watch.AllocatedPerFrame,5:0} bytes allocated, {moves,4} moves: {what}");
        }
    }
}

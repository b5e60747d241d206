using System.Numerics;
using Engine;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>A frame while the castle is dragged over a town that is filled up with pictures.</summary>
internal static class DraggingBench
{
    private const int TileObjects = 800;

    public static void Run()
    {
        using var running = new RunningGame();
        var (mvc, input) = (running.Game.Mvc, running.Backend.Input);
        var facade = mvc.Model.RequireProxy<ScenicViewProxy>();
        var stock = mvc.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!.PersistentStock;
        var town = new SceneObject("town");
        for (int i = stock.Count; i < TileObjects; i++)
            Blueprint.Create("Tiles/Objects/cottage01_level3", town).Transform.Position = Playfield.ToWorld(i % 20, -1 - (i / 20 % 20));

        var item = stock.OfType<TileObjectItem>().First(thing => thing.Definition.Asset == "castle01");
        mvc.View.SendNotification(new ScenicTileObjectEditEnableNotification());
        mvc.View.SendNotification(new ScenicTileObjectEditSetItemNotification { Item = item, Options = [ViewEventAction.Rotate] });
        for (int i = 0; i < 60; i++)
            running.Step();
        var figure = facade.RepresentationManager.GetItemRepresentation(item)!;
        var camera = facade.CameraManager.MainCamera;
        var start = camera.WorldToScreenPoint(Playfield.Middle(item.PositionTileX, item.PositionTileZ)).AsVector2();
        (input.Pointer, input.MouseDown, input.MouseHeld) = (start, true, true);
        running.Step();
        input.MouseDown = false;
        Measure(2, "within one tile; at most 2000, and nothing");
        Measure(200, "to another tile in each frame; at most 2000");

        void Measure(float pixels, string what)
        {
            var watch = new Stopwatches(1);
            int frame = 0, moves = 0;
            watch.Run(() =>
            {
                var before = figure.Position;
                input.Pointer = start + new Vector2(frame++ % 2 * pixels, 0);
                running.Step();
                moves += figure.Position == before ? 0 : 1;
                watch.Lap(0);
            });
            Console.WriteLine($"{watch.Median(0),6:0} µs, {watch.AllocatedPerFrame,5:0} bytes allocated, {moves,4} moves: {what}");
        }
    }
}

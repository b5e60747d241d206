/*
 * Starts a new game, zooms out as far as the camera allows and adds buildings, signs and walking
 * figures in turn, with a measurement after each. The added things are blueprints put straight
 * into the scene below one object; they are not bought or booked. Since nothing is taken away,
 * each figure printed covers all that came before. The local Measure also pushes the walkers on,
 * once there are any.
 */
using System.Numerics;
using Engine;
using Vorn.Model;
using Vorn.Scenic;

namespace Bench;

/// <summary>
/// A frame of the running game on a grown island, with its rules, seen from as far away as can be. What the graphics driver does is not in
/// it.
/// </summary>
internal static class PlayfieldBench
{
    private const int TileObjects = 800, Citizens = 60, Icons = 200;

    private static readonly string[] Buildings =
        ["cottage01_level3", "farm01_level3", "bakery01_level4", "inn01_level3", "quarry01_level3", "fountain01_level1"];
    private static readonly string[] Folk = ["citizen", "farmer", "baker", "lady"];
    private static readonly string[] Signs = ["icon_constructing01", "icon_softcurrency_full01", "icon_wheat01"];

    public static void Run()
    {
        using var running = new RunningGame();
        var camera = running.Game.Mvc.Model.RequireProxy<ScenicViewProxy>().CameraManager.MainCamera;
        camera.OrthographicSize = camera.MaxOrthographicSize;
        // Measure sees this variable itself, not a copy: the list is empty for the first three
        // measurements and is replaced before the last.
        List<Transform> walkers = [];
        Measure("a new game");

        // What the new game already has counts towards the 800, so only the rest is added.
        int standing = running.Game.Mvc.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!.PersistentStock.Count;
        var town = new SceneObject("town");
        Fill(TileObjects - standing, i => $"Tiles/Objects/{Buildings[i % Buildings.Length]}");
        Measure($"{TileObjects} tile objects");
        Fill(Icons, i => $"Sprites/{Signs[i % Signs.Length]}");
        Measure($"and {Icons} icons");
        walkers = Fill(Citizens, i => $"Characters/{Folk[i % Folk.Length]}");
        foreach (var walker in walkers)
            walker.Object.Get<ClipPlayer>()!.Play("walk01_front");
        Measure($"and {Citizens} citizens who walk; at most 4000");

        List<Transform> Fill(int count, Func<int, string> blueprint) => [.. Enumerable.Range(0, count).Select(i =>
        {
            var thing = Blueprint.Create(blueprint(i), town).Transform;
            // The things fill a square of 20 by 20 tiles and then begin again at its corner.
            // Numbers 25 and 425 both get X = 6 and Y = -2, so 800 objects stand about two deep.
            thing.LocalPosition = Playfield.ToWorld(1 + (i % 20), -1 - (i / 20 % 20));
            return thing;
        })];

        void Measure(string what)
        {
            var watch = new Stopwatches(1);
            watch.Run(() =>
            {
                // The shift is tiny but changes each walker's place in each frame, so none of them
                // is at rest while it is measured.
                foreach (var walker in walkers)
                    walker.LocalPosition += new Vector3(0.001f, 0, 0);
                running.Step();
                watch.Lap(0);
            });
            // Four vertices make a quad; the number is that of the last frame drawn.
            Console.WriteLine(
                $"{watch.Median(0),6:0} µs, {running.Backend.Frame.Vertices.Length / 4,6} quads, {watch.AllocatedPerFrame,5:0} bytes "
                    + $"allocated: {what}");
        }
    }
}

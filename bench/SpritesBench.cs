/*
 * Compares three ways to the same number of sprites: uploading their corners, sorting and
 * submitting ready corners, and running them as scene objects. MeasureOrder yields the first two
 * from a window, MeasureObjects the third from a headless loop. Run calls both with 100 sprites to
 * warm up, then prints a line for each count.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Bench;

/// <summary>What a sprite costs as an object of the scene, against the bare draw order and the raw upload of its corners.</summary>
internal static class SpritesBench
{
    /// <summary>
    /// Both measurements use this one picture, so changes of texture play no part in the
    /// comparison.
    /// </summary>
    private static readonly AtlasSprite Picture = new("leaf", new Texture("leaf", new Picture(64, 64, new byte[64 * 64 * 4])),
        new RectInt(0, 0, 64, 64), default, default, new Vector2(32), 0.5f);

    public static void Run()
    {
        using var window = SdlBackend.Open("Benchmark", 1920, 1080, paced: false);
        Console.WriteLine(
            "Microseconds of CPU time for a frame. \"Order\" sorts and submits ready corners; "
                + "the objects of the scene may cost twice that.");
        Console.WriteLine("sprites | upload | order | objects  a tenth moves  all move | bytes allocated");
        // What runs for the first time is slow.
        MeasureOrder(window, 100);
        MeasureObjects(100, moving: 100);
        foreach (int count in new[] { 1000, 3000, 10000 })
        {
            var (upload, order) = MeasureOrder(window, count);
            var (still, allocated) = MeasureObjects(count, moving: 0);
            // Each call builds a scene of its own. For 1,000 sprites the three scenes move none,
            // 100 and all 1,000; the allocated bytes are those of the scene at rest.
            Console.WriteLine(
                $"{count,7} | {upload,6:0} | {order,5:0} | {still,7:0} "
                + $"{MeasureObjects(count, count / 10).Time,14:0} {MeasureObjects(count, count).Time,9:0} | {allocated,6:0}");
        }
    }

    private static (double Upload, double Order) MeasureOrder(SdlBackend window, int count)
    {
        var random = new Random(1);
        float[] depths = [.. Enumerable.Range(0, count).Select(_ => random.Next(36000) / 10f)];
        // The corners stay zero, since only their sorting and copying is timed, not their
        // calculation.
        var corners = new Vertex[count * 4];
        var order = new DrawOrder();
        var watch = new Stopwatches(2);
        watch.Run(() =>
        {
            window.Begin(default);
            // The order is reused from frame to frame and must be emptied, or the sprites of
            // earlier frames would pile up.
            order.Clear();
            for (int i = 0; i < count; i++)
                order.Add(Material.DefaultQueue, depths[i], i);
            order.Sort();
            // What was added is the index of a sprite, and each sprite owns four corners: if
            // order[0] is 7, corners 28 to 31 are drawn first.
            for (int i = 0; i < count; i++)
                window.DrawQuad(Picture.Texture, corners.AsSpan(order[i] * 4, 4));
            watch.Lap(0);
            window.UploadFrame();
            watch.Lap(1);
        });
        return (watch.Median(1), watch.Median(0));
    }

    private static (double Time, double Allocated) MeasureObjects(int count, int moving)
    {
        using var backend = new HeadlessBackend();
        var loop = new Loop(backend);
        // The camera stands at -20 and the sprites at depths from 0 upwards, so that all lie on
        // one side of it.
        new SceneObject("camera").Add<Camera>().Transform.LocalPosition = new Vector3(0, 0, -20);
        var random = new Random(1);
        var things = new Transform[count];
        for (int i = 0; i < count; i++)
        {
            var thing = new SceneObject("thing").Add<SpriteRenderer>();
            thing.Picture = Picture;
            things[i] = thing.Transform;
            things[i].LocalPosition = new Vector3(random.Next(-8, 8), random.Next(-4, 4), random.Next(36000) / 10f);
        }
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            // Odd sprites go right and even ones left by 0.0005 a frame: enough to count as a
            // change, too little to carry them out of view soon.
            for (int i = 0; i < moving; i++)
                things[i].LocalPosition += new Vector3(i % 2 - 0.5f, 0, 0) / 1000;
            loop.Step(1 / 60f);
            watch.Lap(0);
        });
        // Sprites that are not drawn would make the time look better than it is, so a frame
        // without exactly four corners for each is an error.
        if (backend.Frame.Vertices.Length != count * 4)
            throw new InvalidOperationException($"{backend.Frame.Vertices.Length / 4} of {count} sprites were drawn.");
        return (watch.Median(0), watch.AllocatedPerFrame);
    }
}

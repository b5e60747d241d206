/*
 * Measures the drawing of loose sprites stage by stage, then whole frames of the island. The
 * sprites go through a DrawOrder into a real window, with one lap for each stage. The island runs
 * once on a headless backend and once in the window, so that the two lines show what the window
 * adds.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;
using Tormelin;

namespace Bench;

/// <summary>What a frame of many sprites costs, and a frame of the island.</summary>
internal static class SpriteBench
{
    public static void Run()
    {
        using var backend = SdlBackend.Open("Benchmark", 1920, 1080, paced: false);
        Console.WriteLine("Microseconds; add, sort and submit are our own work, upload is the floor below which nobody gets.");
        Console.WriteLine("sprites  textures |   add   sort  submit | upload |   draw  calls | bytes allocated");
        foreach (var (count, textures) in new[] { (1000, 1), (3000, 1), (10000, 1), (3000, 4) })
            MeasureSprites(backend, count, textures);
        using var headless = new HeadlessBackend();
        MeasureIsland("without a window", headless, headless.Frame);
        MeasureIsland("in a window", backend, backend.Frame);
    }

    private static void MeasureSprites(SdlBackend backend, int count, int textureCount)
    {
        byte[] pixels = new byte[64 * 64 * 4];
        pixels.AsSpan().Fill(200);
        Texture[] textures = [.. Enumerable.Range(0, textureCount).Select(i => new Texture($"{i}", new Picture(64, 64, pixels)))];
        // The fixed seed gives the same places and depths in every run, which keeps results
        // comparable. Depths go from 0 to 3599.9 in steps of a tenth, so the sprites arrive
        // unsorted.
        var random = new Random(1);
        (float Depth, Sprite Sprite)[] sprites = [.. Enumerable.Range(0, count).Select(i => (random.Next(36000) / 10f,
            new Sprite(textures[i % textureCount], new Rect(0, 0, 6, 6).Moved(new Vector2(random.Next(1900), random.Next(1000))), Rect.Whole, Color32.White)))];
        var order = new DrawOrder();
        var watch = new Stopwatches(5);
        // Each lap closes one column: add (with Begin and the camera), sort, submit, upload and
        // draw. A call moved across a lap is charged to another column.
        watch.Run(() =>
        {
            backend.Begin(default);
            backend.SetCamera(Matrix4x4.CreateOrthographicOffCenter(0, 1920, 0, 1080, -1, 1));
            foreach (ref readonly var item in sprites.AsSpan())
                order.Add(3000, item.Depth, item.Sprite);
            watch.Lap(0);
            order.Sort();
            watch.Lap(1);
            order.Submit(backend);
            watch.Lap(2);
            backend.UploadFrame();
            watch.Lap(3);
            backend.Draw();
            watch.Lap(4);
            backend.End();
        });
        // The number of batches is that of the last frame. It shows how far sprites were joined,
        // which four textures mixed by depth make harder than one.
        Console.WriteLine($"{count,7} {textureCount,9} | {watch.Median(0),5:0} {watch.Median(1),6:0} {watch.Median(2),7:0} | {watch.Median(3),6:0} | {watch.Median(4),6:0} {backend.Frame.Batches.Count,6} | {watch.AllocatedPerFrame,6:0}");
    }

    /// <summary>
    /// The frame has to be the batcher of the same backend, since the rectangles and draw calls are
    /// read from it after the run.
    /// </summary>
    private static void MeasureIsland(string how, IBackend backend, Batcher frame)
    {
        var loop = new Loop(backend, Island.Load());
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            // The step is a sixtieth of a second however long the frame took, so the island lives
            // through the same game time on a fast and a slow machine.
            loop.Step(1 / 60f);
            watch.Lap(0);
        });
        Console.WriteLine($"island {how}: {watch.Median(0):0} for {frame.Vertices.Length / 4} rectangles in {frame.Batches.Count} draw calls, {watch.AllocatedPerFrame:0} bytes allocated");
    }
}

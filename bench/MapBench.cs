/*
 * Plays a fixed script of mouse strokes in a real window and takes four times from each frame: by
 * the clock, of the processor, for uploads and for garbage collection. Run first lets the game
 * settle, then drags, then idles for a minute, and reads the memory between these stages. The
 * local Step takes the times around one frame and subtracts what MeasuredWindow has noted about
 * the driver, so it relies on the game being opened with a window.
 */
using System.Diagnostics;
using System.Numerics;
using System.Runtime;
using Engine;
using Engine.Desktop;

namespace Bench;

/// <summary>
/// Drags the map over the town of day 30 for half a minute, in a real window: what the longest frame costs besides the driver's drawing,
/// and how much memory the pictures take that came into view.
/// </summary>
internal static class MapBench
{
    /// <summary>
    /// 1800 frames are 30 seconds at 60 frames a second. At 45 frames a stroke that makes 40
    /// strokes: the 18 in the list twice, and the first four once more.
    /// </summary>
    private const int Days = 30, Frames = 30 * 60, StrokeFrames = 45;

    /// <summary>
    /// Measured by the real clock, so the number of frames in it depends on the computer.
    /// </summary>
    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(1);

    // Where the pointer goes; the map follows it. All the land passes by.
    private static readonly Vector2[] Strokes =
        [.. "LLDRRDLLDRRULLURRU".Select(letter => letter switch
        {
            'L' => new Vector2(-0.7f, 0),
            'R' => new Vector2(0.7f, 0),
            'U' => new Vector2(0, 0.6f),
            _ => new Vector2(0, -0.6f),
        })];

    public static void Run()
    {
        UiSkin.Prepare();
        using var window = SdlBackend.Open("Benchmark", 1280, 720);
        using var running = new RunningGame(Days, window);
        var input = running.Backend.Input;
        for (int i = 0; i < 240; i++)
            running.Step();
        long before = Memory();
        List<(double Clock, double Game, double Uploading, double Collecting)> frames = [];
        for (int i = 0; i < Frames; i++)
        {
            var (stroke, at) = (Strokes[i / StrokeFrames % Strokes.Length], i % StrokeFrames);
            // The factor runs from -0.5 to 0.5 within a stroke; dividing by 44 makes the last
            // frame reach the end exactly. For L the pointer goes from 0.85 to 0.15 of the width.
            // Without the cast the division would be one of integers and give 0 until the last
            // frame.
            input.Pointer = running.Screen!.ScreenPixels * (new Vector2(0.5f) + stroke * ((float)at / (StrokeFrames - 1) - 0.5f));
            (input.MouseDown, input.MouseHeld, input.MouseUp) = (at == 0, at < StrokeFrames - 1, at == StrokeFrames - 1);
            frames.Add(Step());
        }

        // The last frame of the loop ends a stroke and leaves this set; the frames of the rest
        // would see a release each time.
        input.MouseUp = false;
        long after = Memory();
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < Rest;)
            running.Step();
        // Each maximum is looked for by itself, so the figures printed together may come from
        // different frames.
        double longest = frames.Max(frame => frame.Clock), collecting = frames.Max(frame => frame.Collecting);
        Console.WriteLine(
            $"""
            Half a minute of dragging over day {Days}, without the driver's drawing:
            {frames.Max(frame => frame.Game),5:0.0} ms of the processor for the longest frame (limit 8 ms)
            {frames.Max(frame => frame.Uploading),5:0.0} ms at most until the driver has taken new textures
            {longest,5:0.0} ms by the clock, which other programs hold up; {frames.Count(frame => frame.Clock > 8)} of {Frames} over 8 ms
            {collecting,5:0.0} ms for the longest collection, {frames.Sum(frame => frame.Collecting):0.0} ms for all
            {before,5} MB of memory before, {after} MB after it, {Memory()} MB a minute later (limit 500 MB)
            """);

        (double, double, double, double) Step()
        {
            var (clock, processor) = (Stopwatch.GetTimestamp(), ThreadTime.Milliseconds);
            // Both are totals since the start of the process, so only the difference across the
            // step tells what this frame has cost.
            var (compiled, collected) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
            running.Step();
            // The published game is compiled ahead.
            double compiling = (JitInfo.GetCompilationTime(currentThread: true) - compiled).TotalMilliseconds;
            var drawing = running.Screen!.Drawing;
            // Compiling and drawing are taken out of both times. Uploading is taken out of the
            // processor's time only, where it has its own figure, and stays in the time by the
            // clock.
            return (Stopwatch.GetElapsedTime(clock).TotalMilliseconds - compiling - drawing.Clock,
                ThreadTime.Milliseconds - processor - compiling - drawing.Processor - running.Screen!.Uploading, running.Screen!.Uploading,
                (GC.GetTotalPauseDuration() - collected).TotalMilliseconds);
        }

        // Shifting by 20 bits turns bytes into MB. It is the memory of the whole process, not just
        // of the managed heap.
        static long Memory() => Environment.WorkingSet >> 20;
    }
}

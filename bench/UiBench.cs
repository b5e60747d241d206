/*
 * Measures a frame of the user interface in four situations, from nothing changing to every label
 * changing. The loop runs on a headless backend; its vertices are then handed to a real window
 * only to time their upload. All measurements share one panel, its labels and the running frame
 * number.
 */
using System.Numerics;
using Engine;
using Engine.Desktop;

namespace Bench;

/// <summary>A frame with 1,000 sprites and 300 labels, against the mere upload of its vertices.</summary>
internal static class UiBench
{
    private const int Sprites = 1000, Labels = 300;

    public static void Run()
    {
        using var backend = SdlBackend.Open("Benchmark", 1920, 1080, paced: false);
        using var headless = new HeadlessBackend();
        var loop = new Loop(headless);
        var (panel, labels) = Build();
        string[] texts = ["12,345 coins", "54,321 coins"];
        int frame = 0;
        Console.WriteLine("Microseconds; upload is the floor below which nobody gets.");
        Measure("at rest", () => { });
        // The panel alternates between 0 and 1, so its place differs from that of the frame
        // before.
        Measure("all move", () => panel.Transform.LocalPosition = new Vector3(frame % 2, 0, 0));
        Measure("10 labels change", () => Change(10));
        Measure("all labels change", () => Change(Labels));

        void Change(int count)
        {
            // Two texts of equal length take turns, so each chosen label really changes in every
            // frame while the number of its characters stays the same.
            for (int i = 0; i < count; i++)
                labels[i].Text = texts[frame % 2];
        }

        void Measure(string what, Action change)
        {
            var watch = new Stopwatches(2);
            watch.Run(() =>
            {
                frame++;
                change();
                loop.Step(1 / 60f);
                watch.Lap(0);
                backend.Begin(default);
                // At most one chunk of vertices is passed, with just three indices: the upload is
                // what counts, and hardly anything has to be drawn.
                backend.DrawTriangles(Texture(), headless.Frame.Vertices[..Math.Min(headless.Frame.Vertices.Length, Batcher.ChunkSize)],
                    headless.Frame.Indices[..3]);
                // Leaves the copying of the vertices out of both laps.
                watch.Skip();
                backend.UploadFrame();
                watch.Lap(1);
            });
            Console.WriteLine(
                $"{what,18}: {watch.Median(0),5:0} | upload {watch.Median(1),4:0} | {headless.Frame.Vertices.Length / 4} "
                    + $"rectangles, {headless.Frame.Batches.Count} draw calls, {watch.AllocatedPerFrame:0} bytes allocated");
        }
    }

    private static Texture Texture() => UiSkin.Picture("cell").Texture;

    private static (UiPanel Panel, List<UiLabel> Labels) Build()
    {
        var root = new SceneObject("UI Root (2D)");
        root.Add<UiRoot>();
        var panel = new SceneObject("panel", root).Add<UiPanel>();
        var labels = new List<UiLabel>();
        // Each of the 500 places gets two sprites, and the first 300 a label as well. They form 20
        // rows of 25: place 26 is column 1 of row 1, at (-231, -126).
        for (int i = 0; i < Sprites / 2; i++)
        {
            var place = new Vector3(i % 25 * 21 - 252, i / 25 * 14 - 140, 0);
            Add<UiSprite>(place).SpriteName = "cell";
            Add<UiSprite>(place).SpriteName = i % 2 == 0 ? "coin" : "wheat";
            if (i >= Labels)
                continue;
            var label = Add<UiLabel>(place);
            (label.Text, label.FontSize, label.Outline) = ("12,345 coins", 3, new Color32(74, 38, 23));
            labels.Add(label);
        }
        return (panel, labels);

        T Add<T>(Vector3 place) where T : UiWidget, new()
        {
            var item = new SceneObject("", panel.Object);
            item.Transform.LocalPosition = place;
            var widget = item.Add<T>();
            // Only sprites get this size; labels keep the one they have.
            if (widget is UiSprite)
                (widget.Width, widget.Height) = (9, 2);
            return widget;
        }
    }
}

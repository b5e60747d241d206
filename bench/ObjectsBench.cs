/*
 * Builds small scenes by code and times a step of the engine's loop for each, without the game and
 * its rules. Run hands a builder to the local Measure, which makes a new loop and root for it;
 * MeasureCopies times cloning instead. Fill and MakeFigure supply the objects for both. The names
 * of the limbs tie the figures to the shared Walk clip.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>What the scene costs before anything is drawn.</summary>
internal static class ObjectsBench
{
    /// <summary>
    /// Eight tracks turn the limbs and one with an empty name lifts the figure itself. Each turn
    /// ends at -20, where it began, so the loop closes without a jump. The names limb0 to limb7
    /// must be those MakeFigure gives.
    /// </summary>
    private static readonly Clip Walk = new("walk",
    [
        .. Enumerable.Range(0, 8).Select(i => new Track($"limb{i}", TrackKind.Turn, Curve.Parse("0 -20, 0.4 20, 0.8 -20"))),
        new Track("", TrackKind.Y, Curve.Parse("0 0, 0.2 0.03, 0.4 0")),
    ])
    { Wrap = Wrap.Loop };

    public static void Run()
    {
        using var backend = new HeadlessBackend();
        Console.WriteLine("Microseconds for each frame, or for each copy.");
        Measure("an empty frame", _ => { });
        Measure("10,000 objects at rest", root => Fill(root, 10000));
        Measure("3,000 objects below one that moves", root =>
        {
            // The mover gets the list of what lies below it, so that it can ask each object for
            // its place after moving.
            root.Add<Mover>().Below = Fill(root, 3000);
        });
        Measure("1,000 scripts that update", root => Fill(root, 1000).ForEach(item => item.Object.Add<Idler>()));
        Measure("100 figures of 9 parts that walk", root => Fill(root, 100).ForEach(item => MakeFigure(item.Object)));
        MeasureCopies();

        void Measure(string what, Action<SceneObject> build)
        {
            // The loop is made before the scene. Only its steps are timed, not the building.
            var loop = new Loop(backend);
            build(new SceneObject("root"));
            var watch = new Stopwatches(1);
            watch.Run(() =>
            {
                loop.Step(1 / 60f);
                watch.Lap(0);
            });
            Console.WriteLine($"{watch.Median(0),8:0.0}  {what}, {watch.AllocatedPerFrame:0} bytes allocated");
        }
    }

    private static void MeasureCopies()
    {
        using var backend = new HeadlessBackend();
        var loop = new Loop(backend);
        var list = new SceneObject("list");
        // Each row becomes a figure itself, so a copy holds the list, 40 rows and 320 limbs: 361
        // objects.
        Fill(list, 40).ForEach(row => MakeFigure(row.Object));
        var watch = new Stopwatches(1);
        watch.Run(() =>
        {
            var copy = list.Clone();
            // The lap ends before the copy is destroyed, so that the time is that of cloning.
            // Destroying it in the same round keeps copies from piling up.
            watch.Lap(0);
            copy.Destroy();
            loop.Step(0);
        });
        Console.WriteLine($"{watch.Median(0),8:0.0}  a copy of 40 such figures, {watch.AllocatedPerFrame:0} bytes allocated");
    }

    private static List<Transform> Fill(SceneObject root, int count) =>
        [.. Enumerable.Range(0, count).Select(i => new SceneObject($"{i}", root).Transform)];

    private static void MakeFigure(SceneObject figure)
    {
        // With the figure itself these make the nine parts. The limbs are there before the player
        // starts the clip that names them.
        for (int i = 0; i < 8; i++)
            new SceneObject($"limb{i}", figure).Transform.LocalPosition = Vector3.One;
        var player = figure.Add<ClipPlayer>();
        player.Clips = [Walk];
        player.Play();
    }

    private sealed class Idler : SceneScript
    {
        private int frames;

        protected override void OnUpdate() => frames++;
    }

    private sealed class Mover : SceneScript
    {
        public List<Transform> Below = [];
        private float sum;

        protected override void OnUpdate()
        {
            // The frame number makes the place differ in each frame; with a constant one nothing
            // below would have to move.
            Transform.LocalPosition = new Vector3(Time.Frame, 0, 0);
            foreach (var item in Below)
                sum += item.World.M41;
        }
    }
}

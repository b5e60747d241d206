using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What moves on buildings and ornaments. A name begins with that of its clip in Clips/Tiles; a model says with Moves where it plays.</summary>
internal static partial class Catalog
{
    private static readonly Paint Spray = new(0xD4F2FC, 0.6f, 0.92f), Droplet = new(0xFFFFFF, 0, 1.1f);

    private static void AddMotions()
    {
        foreach (var cloth in Kit.FlagCloths) AddFrames(Kit.FlagName(cloth), 8, (k, time) => k.FlagCloth(cloth, time), shadow: false, underground: true);
        foreach (var (name, patches) in new[] { ("brown", 0x9A5A36), ("black", 0x4A4048) }) AddAnimal($"graze-cow-{name}", (k, bow) => k.Size(1.3f).Cow(patches, bow));
        foreach (var (name, wool) in new[] { ("white", 0xFFF9EC), ("grey", 0x9A8A88) }) AddAnimal($"graze-sheep-{name}", (k, bow) => k.Size(1.3f).Sheep(wool, bow));
        foreach (var (name, feathers) in new[] { ("white", 0xFFFFFF), ("brown", 0xC9703A) }) AddAnimal($"peck-hen-{name}", (k, bow) => k.At(0, 0.09f, 0).Nod(-52 * bow).At(0, -0.09f, 0).Size(0.85f).Bird(feathers));
        foreach (var (name, down) in new[] { ("white", 0xFFFFFF), ("yellow", 0xFFD84A) })
            AddFrames($"paddle-duck-{name}", 3, (k, time) => { k.Turn(-0.3f + time * 2.4f).Size(1.8f).Duck(down); k.Turned(Spray, 0.002f, (0.15f, 0.012f), (0.165f, 0.016f), (0.18f, 0.012f)); }, shadow: false);
        AddFrames("buzz-bee", 2, (k, time) => k.Turn(-0.3f + time * 3.2f).Size(1.8f).At(0, 0.02f, 0).Bee(), shadow: false);
        Sprites.Add("ripple-ring_0", new(k => { foreach (float r in new[] { 0.26f, 0.15f }) k.Turned(Droplet, 0.002f, (r - 0.02f, 0.004f), (r, 0.008f), (r + 0.02f, 0.004f)); }, Shadow: false, Outline: false));
        AddWater("water-jet", Jet);
        AddFrames("sway-willow", 1, (k, _) => k.Willow(1.5f));
        AddFrames("sway-wide", 1, (k, _) => k.WideTree(Leaf, Timber));
        AddFrames("sway-fruit", 1, (k, _) => k.FruitTree(AppleLeaves), shadow: false);
    }

    /// <summary>It looks at the viewer, then to the left and to the right, each time with its head up, lowered, down and nibbling.</summary>
    private static void AddAnimal(string name, Action<Kit, float> animal)
    {
        float[] bows = [0, 0.5f, 1, 0.88f];
        AddFrames(name, 9, (k, time) =>
        {
            int frame = (int)MathF.Round(time * 9);
            if (frame == 0) animal(k.Turn(0.42f), 0);
            else animal(k.Turn(frame < 5 ? -0.08f : 1.08f), bows[(frame - 1) % 4]);
        });
    }

    private static void AddWater(string name, Action<Kit, float> model, Action<Kit>? behind = null)
    {
        for (int i = 0; i < 6; i++)
        {
            float time = i / 6f;
            Sprites.Add($"{name}_{i}", new(k => model(k, time), Shadow: false, Outline: false, Behind: behind));
        }
    }

    /// <summary>A moving piece of one model, which hides it where it stands before it. It shares the model's room.</summary>
    private static void AddPiece(string name, string thing, int count, Action<Kit, float> model)
    {
        var whole = Sprites[thing];
        for (int i = 0; i < count; i++)
        {
            float time = (float)i / count;
            Sprites.Add($"{name}_{i}", new(k => model(k, time), Shadow: false, Behind: whole.Model, Room: whole.Room));
        }
    }

    /// <summary>Water that rises half a unit and falls back on all sides.</summary>
    private static void Jet(Kit k, float time)
    {
        Stream(k, time, t => new(0, 0.5f * t, 0), 0.022f);
        for (int i = 0; i < 7; i++) Stream(k.Turn(i * 4f / 7 + 0.2f), time + i * 0.37f, t => new(0, 0.46f + 0.62f * t - 1.07f * t * t, -0.24f * t), 0.011f);
    }

    /// <summary>A thread of water with drops that run along it and splash at its end.</summary>
    private static void Stream(Kit k, float time, Func<float, Vector3> way, float radius)
    {
        k.Rope(Spray, radius, radius * 0.7f, [.. Enumerable.Range(0, 6).Select(i => way(i / 5f))]);
        for (int i = 0; i < 3; i++)
        {
            var drop = way((i + time % 1) / 3);
            k.At(drop.X, drop.Y, drop.Z).Ball(radius + 0.01f, radius + 0.02f, radius + 0.01f, Droplet, 5);
        }
        var (end, splash) = (way(1), radius * 2 + 0.014f * (1 + MathF.Sin(time * MathF.Tau)));
        k.At(end.X, end.Y, end.Z).Ball(splash, splash * 0.45f, splash, Droplet, 6);
    }
}

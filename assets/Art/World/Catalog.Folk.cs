/*
 * Registers short films and single sprites of creatures, butterflies, smoke and boats. AddFolk
 * hands AddFrames or Sprites.Add a name together with a function that builds the model with a Kit,
 * and the other methods here are those functions or thin wrappers round them. A film's function
 * works out its pose from the time it is given, a fraction of the whole loop, and keeps nothing
 * between pictures. In these models y points up, the front lies at negative z, Turn counts quarter
 * turns, and Lean and Nod take degrees.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What waddles, flies and floats, in short films. They look to the lower left, or away to the upper right; the game mirrors them for the other two ways.</summary>
internal static partial class Catalog
{
    private static void AddFolk()
    {
        // The number beside each name is a count of quarter turns: 0 shows the front and 2 the
        // back, while 1 and 3 give the two turned films. The rest of the model is the same for all
        // four.
        foreach (var (way, turn) in new[] { ("walk_front", 0), ("walk_back", 2), ("turned_walk_front", 1), ("turned_walk_back", 3) }) AddFrames($"ghost01_{way}", 6, (k, time) => k.Turn(turn).Size(1.15f).FlyingSheet(time));

        AddFrames("griffin_idle", 4, (k, time) => Rufo(k, 0.15f + 0.08f * MathF.Sin(time * MathF.Tau)));
        // The wings swing round 0.2 rather than 0. At sixths of the loop the sine is 0, 0.87,
        // 0.87, 0, -0.87, -0.87, so the wings stand at about 0.2, 1.5, 1.5, 0.2, -1.1 and -1.1.
        AddFrames("griffin_fly", 6, (k, time) => Rufo(k, 0.2f + 1.5f * MathF.Sin(time * MathF.Tau)), shadow: false);
        // Uses the wing formula and picture count of griffin_fly, so both films beat in step;
        // change them together. The basket hangs 0.34 below ground level, and the two ropes run
        // from its sides up to the body.
        AddFrames("griffin_full", 6, (k, time) =>
        {
            Rufo(k, 0.2f + 1.5f * MathF.Sin(time * MathF.Tau));
            k.At(0, -0.34f, -0.02f).Basket(0.18f, Orange, 0.42f);
            foreach (float x in new[] { -0.13f, 0.13f }) k.Rope(Straw, 0.012f, 0.012f, new(x, -0.08f, -0.02f), new(x, 0.02f, -0.06f), new(x * 0.8f, 0.09f, -0.13f));
        }, shadow: false, underground: true);
        // The time is a fraction such as 7 / 10, which a float cannot hold exactly. Rounding after
        // the multiplication gives the right picture number where a plain cast could land one too
        // low.
        AddFrames("moss_folk", 10, (k, time) => MossFolk(k, (int)MathF.Round(time * 10)), shadow: false);
        AddFrames("dragon_idle", 4, (k, time) => Dragon(k, 0, 0.025f * MathF.Sin(time * MathF.Tau), 0));
        // The hop takes the absolute sine and the lean the signed one, so one loop holds two hops,
        // the first with a lean to one side and the second to the other.
        AddFrames("dragon_walk", 6, (k, time) => Dragon(k, 0.07f * MathF.Abs(MathF.Sin(time * MathF.Tau)), 0, 7 * MathF.Sin(time * MathF.Tau)));
        AddFrames("dragon_feed", 4, (k, time) =>
        {
            k.At(-0.02f, 0, -0.44f).Basket(0.12f, Red);
            k.Nod(-10 - 8 * MathF.Sin(time * MathF.Tau)).Size(1.2f).Dragon(0x5CC46A);
        });

        AddSongbird("bird_robin", 0.8f, 0xB07C50, 0xF5702E, 0xB07C50, 0xF5702E, 0x86583A, 1.15f, 0.13f, 0);
        AddSongbird("bird_tit", 0.72f, 0x4CC0B4, 0xFFE05A, Blue, White, 0x3470D0, 1, 0.17f, 2);
        AddSongbird("bird_finch", 0.76f, 0xF6C434, Cream, Red, Cream, 0x5A4438, 0.85f, 0.24f, 3);
        AddBird("bird_owl", 0.88f, (k, frame, wings) => k.Turn(0.35f).Owl(0xB07C50, 0xF0D4A4, frame == 2 ? 0.6f : frame == 3 ? -0.5f : 0, frame == 1, wings));

        foreach (var (number, paint, spot) in new[] { (1, Orange, Red), (2, Sky, White), (3, Pink, Purple), (4, Straw, Orange) }) Sprites.Add($"butterfly_{number}", new(k => Butterfly(k, paint, spot)));
        // The size is a local of the loop body, so each lambda keeps its own: 0.135, 0.17 and
        // 0.205. Reading i inside the lambda instead would give all three the final value of the
        // shared loop variable.
        for (int i = 1; i <= 3; i++) { float size = 0.1f + i * 0.035f; Sprites.Add($"smoke_{i}", new(k => k.At(0, 0.3f, 0).Turn(0.5f).Cloud(size * 2.4f, size * 2.4f, new Paint(0xF6F2F8, 0, 0.8f)), Shadow: false, Mist: true, Seed: i)); }
        Sprites.Add("boat", new(Boat, Shadow: false));
        Sprites.Add("boat_fisher", new(FishingBoat, Shadow: false));
        Sprites.Add("boat_swan", new(SwanBoat, Shadow: false));
    }

    /// <summary>The griffin in the postman's cap of his portrait.</summary>
    private static void Rufo(Kit k, float wings)
    {
        var rufo = k.Size(1.05f);
        rufo.Griffin(wings);
        var cap = rufo.At(0, 0.655f, -0.145f).Nod(-6);
        // Each pair is a radius and a height, swept round the upright axis. The last pair has
        // radius 0, which closes the crown.
        cap.Turned(0x3470D0, 0.012f, (0.092f, 0), (0.094f, 0.035f), (0.112f, 0.075f), (0, 0.09f));
        cap.At(0, 0.012f, -0.085f).Ball(0.088f, 0.012f, 0.07f, 0x5A3A2A, 8);
        cap.At(0, 0.052f, -0.1f).Ball(0.022f, Gold, 6);
    }

    /// <summary>Pictures 0 to 3 rise out of a hole, 4 and 5 look to either side, 6 to 9 wave.</summary>
    private static void MossFolk(Kit k, int frame)
    {
        k.Turned(0x7A5234, 0.01f, (0.23f, 0), (0.19f, 0.05f), (0.15f, 0.045f), (0.14f, 0.012f));
        // The hole is only a flat dark disc. It is a little wider than the inner lip of the mound,
        // 0.15 against 0.14, so no gap shows between them.
        k.Turned(0x3A2418, 0, (0.15f, 0.014f), (0, 0.015f));
        var look = new Look(Orange, 0x3E7A34)
        {
            Skin = 0xD4EC9C,
            Hairdo = Hairdo.Curls,
            BigEyes = true,
            Flowers = true,
            Head = 1.4f,
            Collar = Straw,
            Holds = hand => hand.At(0, -0.04f, 0).Nod(24).Umbrella(0.22f, 0.56f, 0xE8503A, Cream),
        };
        float[] depths = [0.9f, 0.52f, 0.34f, 0.14f];
        // Pictures 6 to 9 pass 0, 0.25, 0.5 and 0.75 to Attention, one full round of the wave.
        var pose = frame < 6 ? new Pose { Glance = frame == 4 ? -0.5f : frame == 5 ? 0.5f : 0 } : Pose.Attention((frame - 6) / 4f) with { Mood = Mood.Laughing };
        // Math.Min holds pictures 3 to 9 at the last depth, 0.14, so the figure stays put once it
        // is up. The depth is applied before Size and is therefore not scaled by 0.85.
        k.At(0, -depths[Math.Min(frame, 3)], 0).Turn(0.5f).Size(0.85f).Person(look, pose);
    }

    /// <param name="model">Gets the number of the picture and the wings. Sitting, it looks ahead, pecks, and looks to either side.</param>
    private static void AddBird(string name, float size, Action<Kit, int, float> model)
    {
        // Quarters are exact in a float, so the cast yields 0, 1, 2 and 3 without rounding.
        AddFrames($"{name}_idle", 4, (k, time) => model(k.Size(size), (int)(time * 4), 0), shadow: false);
        // The picture number stays 0 in flight, so the head looks ahead. The shift of 1.2 gives
        // four different wing positions, about 0.93, 0.36, -0.93 and -0.36; without it the sine
        // would be 0 twice and two pictures would be alike.
        AddFrames($"{name}_fly", 4, (k, time) => model(k.Turn(-0.2f).Size(size).Nod(-16), 0, MathF.Sin(time * MathF.Tau + 1.2f)), shadow: false);
    }

    private static void AddSongbird(string name, float size, Paint feathers, Paint breast, Paint cap, Paint face, Paint quills, float plump, float tail, int crest) =>
        AddBird(name, size, (k, frame, wings) => k.Turn(frame == 2 ? 0.35f : frame == 3 ? -0.3f : 0).Nod(frame == 1 ? -22 : 0).Songbird(feathers, breast, cap, face, quills, plump, tail, crest, wings));

    /// <summary>
    /// Breathing in stretches the height and narrows both other sides by half as much, which keeps
    /// the volume nearly constant. At breath 0.025 the height scale is 1.23 and the width scale
    /// 1.185.
    /// </summary>
    private static void Dragon(Kit k, float hop, float breath, float lean) => k.At(0, hop, 0).Lean(lean).Size(1.2f * (1 - breath / 2), 1.2f * (1 + breath), 1.2f * (1 - breath / 2)).Dragon(0x5CC46A);

    private static void Butterfly(Kit k, Paint paint, Paint spot)
    {
        var body = k.At(0, 0.05f, 0).Turn(0.5f).Nod(55);
        body.Ball(0.012f, 0.045f, 0.012f, DarkTimber, 7);
        // The sign mirrors both the offset and the lean, so one set of numbers serves the left and
        // right wings.
        foreach (int side in new[] { -1, 1 })
        {
            body.At(side * 0.052f, 0.028f, 0).Lean(-side * 28).Ball(0.046f, 0.055f, 0.006f, paint, 9);
            body.At(side * 0.04f, -0.035f, 0).Lean(side * 28).Ball(0.034f, 0.04f, 0.006f, paint.To(spot, 0.4f), 8);
            body.At(side * 0.062f, 0.038f, -0.006f).Ball(0.016f, 0.018f, 0.004f, spot, 6);
            body.Rope(DarkTimber, 0.004f, 0.003f, new(0, 0.04f, 0), new(side * 0.012f, 0.065f, 0), new(side * 0.026f, 0.08f, 0));
        }
    }

    private static void Boat(Kit k)
    {
        Hull(k, Red);
        for (int i = 0; i < 3; i++) k.At((i - 1) * 0.32f, 0.15f, 0).Box(0.1f, 0.03f, 0.4f, k.Vary(Plank));
        k.At(0.05f, 0.05f, 0).Rope(Timber, 0.028f, 0.018f, new(0, 0, 0), new(0, 0.6f, 0), new(0, 1.2f, 0));
        // The factor (1 - v) shrinks the sail to a point at v = 1, which makes a triangle 0.82
        // high. The sine bellies it out in the middle and leaves both edges almost flat, and v * 5
        // cuts it into five stripes.
        k.Sheet((u, v) => new(0.07f + u * (1 - v) * 0.52f, 0.36f + v * 0.82f, -0.10f * MathF.Sin(u * 3.1f) * (1 - v)), 10, 10, Cream, (u, v) => (int)(v * 5) % 2 == 0 ? Cream : Blue);
        k.Sheet((u, v) => new(0.02f - u * (1 - v) * 0.44f, 0.40f + v * 0.62f, -0.08f * MathF.Sin(u * 3.1f) * (1 - v)), 8, 8, Cream);
        k.At(0.05f, 1.05f, 0).Flag(Red, 0.24f, 0.28f);
    }

    private static void Hull(Kit k, Paint stripe)
    {
        // One sheet makes the whole hull: u runs from end to end and v from one rim under the
        // keel, at v = 0.5, to the other rim. The rim rises from 0.24 amidships to 0.33 at the
        // ends, and the keel dips to -0.02.
        Skin hull = (u, v) =>
        {
            float x = (u - 0.5f) * 1.2f, width = 0.26f * MathF.Sqrt(Math.Max(0, 1 - MathF.Pow(MathF.Abs(x) / 0.62f, 2.6f))), side = MathF.Cos(v * MathF.PI);
            return new(x, 0.24f + x * x * 0.25f - 0.26f * MathF.Sin(v * MathF.PI), -side * width);
        };
        // The bands mirror each other round v = 0.5, so both sides of the boat are painted alike.
        k.Sheet(hull, 24, 10, Timber, (u, v) => v is < 0.16f or > 0.84f ? Cream : v is < 0.34f or > 0.66f ? stripe : Timber);
    }

    private static void FishingBoat(Kit k)
    {
        Hull(k, Sky);
        k.At(0, 0.17f, 0).Box(0.85f, 0.03f, 0.38f, Plank);
        k.At(-0.15f, 0.2f, 0).Box(0.28f, 0.28f, 0.26f, White, 0.02f);
        k.At(-0.15f, 0.28f, -0.135f).Window(0.12f, 0.13f);
        // A quarter turn brings the front round to positive x. The cabin's right wall is at -0.01,
        // so the pane at 0 lies just outside it.
        k.Turn(1).At(0, 0.28f, 0.0f).Window(0.12f, 0.13f);
        k.At(-0.15f, 0.48f, 0).Box(0.36f, 0.035f, 0.34f, Coral, 0.012f);
        k.At(-0.2f, 0.5f, 0.05f).Turned(Coral, 0.008f, (0.05f, 0), (0.05f, 0.16f), (0.035f, 0.16f), (0.035f, 0.1f));
        k.At(0.25f, 0.2f, 0).Basket(0.1f, 0x8FB8D8, 0.5f);
        k.At(0.44f, 0.22f, 0).Rope(Timber, 0.016f, 0.012f, new(0, 0, 0), new(0.06f, 0.3f, 0), new(0.2f, 0.55f, 0));
        // Starts at the rod's tip, 0.2 and 0.55 in the same frame; move both ends together.
        k.At(0.44f, 0.22f, 0).Rope(Cream, 0.005f, 0.005f, new(0.2f, 0.55f, 0), new(0.24f, 0.3f, 0), new(0.25f, -0.1f, 0));
    }

    private static void SwanBoat(Kit k)
    {
        k.At(0, 0.14f, 0).Ball(0.46f, 0.2f, 0.27f, White, 14);
        k.Rope(White, 0.075f, 0.055f, new(-0.34f, 0.2f, 0), new(-0.52f, 0.42f, 0), new(-0.42f, 0.66f, 0), new(-0.5f, 0.8f, 0));
        k.At(-0.53f, 0.8f, 0).Ball(0.085f, 0.07f, 0.07f, White, 10);
        k.At(-0.61f, 0.78f, 0).Lean(100).Turned(Orange, 0.006f, (0.04f, 0), (0.02f, 0.07f), (0, 0.09f));
        k.At(-0.56f, 0.825f, -0.06f).Ball(0.013f, 0x2B1B3A, 6);
        // The feathers shorten from 0.2 to 0.17 to 0.14 towards the stern. They are set on the
        // side at negative z only.
        for (int i = 0; i < 3; i++) k.At(0.08f + i * 0.12f, 0.24f - i * 0.01f, -0.22f).Lean(-64).Ball(0.06f, 0.2f - i * 0.03f, 0.03f, i % 2 == 0 ? White : Lilac.To(White, 0.6f), 9);
        k.At(0.04f, 0.24f, 0).Box(0.34f, 0.06f, 0.28f, Red, 0.03f);
        k.At(0.2f, 0.26f, 0).Box(0.06f, 0.22f, 0.28f, Red, 0.03f);
        k.At(0.05f, 0.3f, 0).Umbrella(0.32f, 0.55f, Pink, White);
    }
}

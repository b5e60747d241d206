/*
 * Registers the animation frames of the townspeople and the festive guests. AddPeople and
 * AddGuests describe a figure as a Look, with delegates for what it wears, carries or holds, and
 * AddPerson turns that look into named clips through AddFrames. Gestures supplies the standing
 * clips both to AddPerson and to the giant, who is registered on his own. The remaining methods
 * draw props around the origin of the Kit they get, which is the point where the thing is held or
 * worn. Turn counts in quarter turns, Lean and Nod in degrees.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>The figures in the streets. Each has its own build, skin and prop, so that it is known from afar.</summary>
internal static partial class Catalog
{
    private const int Fair = 0xFFCFA0, Tanned = 0xEDB47E, Bronze = 0xCE9060, Brown = 0xA86C44, DeepBrown = 0x84523A, Raven = 0x3A2A2E, Grey = 0xE4E0DC;

    private static void AddPeople()
    {
        AddPerson("citizen", new(Red, 0x8A4A22, Teal) { Skin = Tanned, Collar = Cream, Carries = k => k.At(0, -0.1f, 0.115f).Sack(0.15f), Holds = k => k.At(0, -0.03f, 0).Turn(0.3f).Box(0.1f, 0.085f, 0.08f, Sky, 0.012f) });
        AddPerson("farmer", new(Blue, 0xC8642A, Straw) { Trousers = 0x8A6A4A, Girth = 1.2f, Beard = 0xC8642A, Holds = Rake });
        AddPerson("baker", new(White, Raven, null, true) { Skin = Brown, Hairdo = Hairdo.Curls, Girth = 1.45f, Apron = Sky, Collar = Red, Wears = Toque, Holds = k => k.At(0, 0.04f, 0).Lean(14).Ball(0.034f, 0.15f, 0.03f, Ochre) });
        AddPerson("lady", new(Purple.To(Pink, 0.4f), 0x9A4A26, null, true) { Girth = 0.9f, Legs = 0.035f, Stripes = Cream, Holds = k => k.At(0, -0.04f, 0).Nod(20).Umbrella(0.2f, 0.54f, Pink, White) });
        // AddPerson replaces only a Head of exactly 1, so the 1.36 given here survives and the
        // child keeps a large head on a body of size 0.82.
        AddPerson("girl", new(Straw, 0xD8602A, null, true) { Hairdo = Hairdo.Pigtails, Legs = -0.025f, Head = 1.36f, Collar = White, Holds = Balloon }, 0.82f);
        AddPerson("boy", new(White, Raven) { Skin = DeepBrown, Hairdo = Hairdo.Curls, Legs = -0.025f, Head = 1.34f, Stripes = Red, Trousers = Blue, Holds = Pinwheel }, 0.82f);
        AddPerson("grandfather", new(0x5E9A52, Grey) { Hairdo = Hairdo.Fringe, Beard = Grey, Moustache = true, Stoop = 16, Legs = -0.015f, Collar = Red, Holds = Cane }, 1.05f);
        AddPerson("grandmother", new(Teal, Grey, null, true) { Skin = Bronze, Hairdo = Hairdo.Bun, Glasses = true, Girth = 1.35f, Stoop = 8, Legs = -0.02f, Collar = Pink, Apron = Cream, Holds = k => k.At(-0.02f, -0.12f, 0).Basket(0.075f, Red) }, 1.0f);
        AddPerson("fisher", new(0x35507E, Raven, 0x35507E) { Cap = true, Skin = Bronze, Girth = 0.85f, Legs = 0.075f, Head = 1.08f, Stripes = White, Trousers = Ochre, Holds = Rod });
        AddPerson("gardener", new(Orange, Raven, Leaf, true) { Skin = DeepBrown, Scarf = true, Legs = 0.025f, Apron = DeepLeaf, Holds = Bouquet });
        AddPerson("tilda", new(0xF4E4C8, 0xE0702C, Red, true) { Skin = Fair, Apron = White, Scarf = true, Girth = 1.2f, Holds = k => k.At(-0.02f, -0.12f, 0).Basket(0.08f, Ochre, 0.55f) });
        AddPerson("bertolin", new(0x2A9488, 0x9A6838, 0x2A9488) { Moustache = true, Cap = true, Girth = 1.25f, Collar = Gold, Holds = Keys });
    }

    /// <summary>The guests of festive days.</summary>
    private static void AddGuests()
    {
        AddPerson("character_summer", new(Coral, 0x6A3A24, Straw) { Trousers = 0xFFE0B0, Skin = 0xEDBB8A, Carries = k => k.At(0, -0.07f, 0).Ring(0.115f, 0.04f, White, Sky) });
        // The giant bypasses AddPerson, so his Chin stays 12, and neither his Head nor his Pace is
        // adjusted.
        var giant = new Look(0x4A8A3E, 0x5FAF3C) { Skin = 0x98A4B8, Trousers = 0x8A6A4A, BigEyes = true, Flowers = true, Girth = 1.3f, Chin = 12 };
        // Four gestures times two directions give eight clips, such as "character_orc01_idle" and
        // "character_orc01_turned_idle". There are no walking clips, and a shadow comes only with
        // idle.
        foreach (var (clip, count, pose) in Gestures())
            foreach (var (way, turn) in new[] { ("", 0.2f), ("_turned", 0.8f) })
                AddFrames($"character_orc01{way}_{clip}", count, (k, time) => k.Turn(turn).Size(1.9f).Person(giant, pose(time)), shadow: clip == "idle");
    }

    /// <summary>
    /// Clip becomes the end of the sprite name and Count the number of frames, so a change here
    /// reaches every person and the giant at once.
    /// </summary>
    private static (string Clip, int Count, Func<float, Pose> Pose)[] Gestures() => [("idle", 4, Pose.Idle), ("attention", 4, Pose.Attention), ("joy", 4, Pose.Joy), ("sad", 2, Pose.Sad)];

    /// <summary>
    /// Steps to the right have pictures of their own ("turned"), so that the light stays where it is. Standing, he faces the player and needs none.
    /// </summary>
    private static void AddPerson(string name, Look look, float size = 1.12f)
    {
        // Tall or small, all take steps of the same length: one set of clips moves them.
        look = look with { Pace = 0.088f / size, Chin = 14, Head = look.Head == 1 ? 1.2f : look.Head };
        // These clips use the adjusted look. Pace times size is always 0.088: a child of 0.82 gets
        // a pace of about 0.107, an adult of 1.12 about 0.079.
        foreach (var (clip, count, pose) in Gestures())
            AddFrames($"{name}_{clip}", count, (k, time) => k.Turn(0.4f).Size(size).Person(look, pose(time)), shadow: false);
        // Turn runs through the four quarters, 0 and 1 for the front and 2 and 3 for the back.
        // Only the front pair gets shadows and a glance, whose sign flips with the direction.
        foreach (var (way, turn, glance) in new[] { ("walk_front", 0, 0.2f), ("turned_walk_front", 1, -0.2f), ("walk_back", 2, 0), ("turned_walk_back", 3, 0) })
            AddFrames($"{name}_{way}", 8, (k, time) => k.Turn(turn).Size(size).Person(look, Pose.Walk(time) with { Glance = glance }), shadow: turn < 2);
    }

    /// <summary>
    /// The origin is the grip: the stick reaches from -below to +above. The last point, at radius
    /// 0, closes the top.
    /// </summary>
    private static void Stick(Kit k, Paint paint, float below, float above, float radius = 0.01f) => k.At(0, -below, 0).Turned(paint, 0.003f, (radius, 0), (radius, below + above), (0, below + above));

    private static void Rake(Kit k)
    {
        // Lean returns a new Kit, so it must be assigned back, or the handle and head below would
        // be drawn upright.
        k = k.Lean(8);
        Stick(k, Plank, 0.18f, 0.4f, 0.012f);
        k.At(0, 0.39f, 0).Box(0.15f, 0.022f, 0.022f, Timber, 0.006f);
        // Subtracting 1.5 centres the four tines on the handle, at -0.063, -0.021, 0.021 and
        // 0.063.
        for (int i = 0; i < 4; i++) Stick(k.At((i - 1.5f) * 0.042f, 0.41f, 0), Cream, 0, 0.06f, 0.008f);
    }

    private static void Toque(Kit k)
    {
        k.Turned(White, 0.01f, (0.075f, 0), (0.072f, 0.08f), (0, 0.08f));
        // Five steps of 0.8 quarter turns close the circle, so the puffs sit 72 degrees apart.
        for (int i = 0; i < 5; i++) k.Turn(i * 0.8f).At(0, 0.1f, 0.045f).Ball(0.05f, White, 7);
    }

    private static void Balloon(Kit k)
    {
        // The string ends at height 0.4, just inside the balloon, whose centre is at 0.49 with a
        // half height of 0.102. Move both together.
        k.Rope(Cream, 0.005f, 0.005f, new(0, 0, 0), new(-0.07f, 0.2f, 0.03f), new(-0.08f, 0.4f, 0.08f));
        k.At(-0.08f, 0.49f, 0.09f).Ball(0.088f, 0.102f, 0.088f, Red with { Gloss = 0.6f });
    }

    private static void Pinwheel(Kit k)
    {
        k = k.Lean(22);
        Stick(k, Plank, 0.03f, 0.24f);
        // Leaning before the second At moves each vane outward along its own tilted axis. The
        // vanes stand at 20, 110, 200 and 290 degrees around the stick's tip at 0.24.
        foreach (var (i, paint) in new[] { Straw, Teal, Pink, Blue }.Index()) k.At(0, 0.24f, -0.012f).Lean(i * 90 + 20).At(0.012f, 0.045f, 0).Ball(0.028f, 0.048f, 0.012f, paint, 6);
    }

    /// <summary>
    /// The points climb from the ground end through the grip and then bend down again, which makes
    /// the crook.
    /// </summary>
    private static void Cane(Kit k) => k.Rope(DarkTimber, 0.013f, 0.013f, new(0, -0.18f, -0.02f), new(0, -0.08f, -0.01f), new(0, 0.035f, 0), new(-0.03f, 0.06f, 0), new(-0.055f, 0.025f, 0));

    private static void Rod(Kit k)
    {
        k.Rope(Timber, 0.011f, 0.006f, new(0.01f, -0.06f, 0), new(-0.04f, 0.2f, 0), new(-0.13f, 0.38f, 0));
        // The line starts at the rod's last point, (-0.13, 0.38, 0), so a change to the tip has to
        // be made in both ropes.
        k.Rope(Cream, 0.004f, 0.004f, new(-0.13f, 0.38f, 0), new(-0.135f, 0.3f, 0), new(-0.135f, 0.2f, 0));
        k.At(-0.135f, 0.16f, 0).Ball(0.03f, 0.06f, 0.02f, new Paint(0x8FC8E8, 0.6f), 8);
        foreach (int side in new[] { -1, 1 }) k.At(-0.135f + side * 0.016f, 0.09f, 0).Lean(side * 35).Ball(0.013f, 0.03f, 0.008f, Sky, 5);
    }

    private static void Bouquet(Kit k)
    {
        k.At(-0.01f, -0.03f, -0.02f).Turned(0xC8703E, 0.006f, (0, 0), (0.04f, 0), (0.056f, 0.08f), (0, 0.075f));
        // Each flower leans towards its own quarter, and i % 2 alternates the heights between 0.09
        // and 0.12 so that the blooms do not form one level row.
        foreach (var (i, paint) in new[] { Pink, Straw, White, Red }.Index()) k.At(-0.01f, 0.04f, -0.02f).Turn(i).Lean(20).Flower(paint, 0.09f + i % 2 * 0.03f, 0.034f);
    }

    private static void Keys(Kit k)
    {
        var ring = k.At(0, -0.05f, 0);
        // Only this drawing is tipped by 90 degrees; the variable ring stays upright, so the keys
        // below still hang straight down from it.
        ring.Nod(90).Ring(0.045f, 0.009f, Gold);
        for (int i = -1; i <= 1; i++)
        {
            var key = ring.Lean(i * 32).At(0, -0.04f, -0.008f);
            // With nothing above the origin, the shaft hangs from 0 to -0.085, and the bit is set
            // at that lower end.
            Stick(key, Gold, 0.085f, 0, 0.009f);
            key.At(0.014f, -0.085f, 0).Box(0.028f, 0.026f, 0.012f, Gold, 0.004f);
        }
    }
}

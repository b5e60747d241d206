/*
 * Draws the showpieces of a village and registers those named in AddTreats. Most are still
 * pictures made by one method. The two rides are split: a frame that stands still, and a turning
 * part drawn anew for a given time; AddRide joins them by name. Frame and turning part share no
 * variables, so measures such as the hub height of the big wheel are written in both and must be
 * changed together. Other moving details, such as ducks and water jets, are only placed here
 * through Moves, by the name of their piece.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What a village treats itself to when the purse is full.</summary>
internal static partial class Catalog
{
    private static void AddTreats()
    {
        Add("maypole01", Maypole);
        Add("rainbow01", Rainbow);
        Add("lanterntree01", LanternTree);
        Add("pearlshell01", PearlShell);
        Add("moonswing01", MoonSwing);
        Add("glasstree01", GlassTree);
        // The name is given without the ending, as AddRide derives three different names from it.
        AddRide("carousel", Carousel, CarouselAnimals);
        Add("carillon01", Carillon);
        Add("cake01", GreatCake);
        Add("longtable01", LongTable);
        AddRide("bigwheel", BigWheel, BigWheelCabins);
    }

    /// <summary>Its frames are large, so it has a room of its own, which is read only when somebody has built it.</summary>
    private static void AddRide(string name, Action<Kit> frame, Action<Kit, float> turning)
    {
        // The name handed to Moves must be the one under which the piece is added next, and that
        // piece in turn names this sprite. The frame is drawn before the moving part is placed on
        // it.
        Sprites.Add($"{name}01_level1", new(k => { frame(k); k.Moves($"ride-{name}"); }, Room: name));
        AddPiece($"ride-{name}", $"{name}01_level1", 16, turning);
    }

    private static void LilyPond(Kit k)
    {
        // The distance of the bank by angle, between 0.99 and 1.29. Whole multiples of the angle,
        // 2 and 5, make the outline close after a full circle. Stones and water both ask this
        // function, so the water meets the stones.
        static float Shore(float a) => 1.14f + 0.10f * MathF.Sin(a * 2 + 0.6f) + 0.05f * MathF.Sin(a * 5);
        for (int i = 0; i < 36; i++)
        {
            float a = i * MathF.Tau / 36;
            k.At(MathF.Sin(a) * Shore(a), 0, -MathF.Cos(a) * Shore(a)).Rock(k.Random(0.08f, 0.14f), Stone);
        }
        k.At(0, 0.03f, 0).Sheet((u, v) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            // v runs from the bank at 0 to the middle at 1, which the colour below uses to deepen
            // the water inwards.
            float r = Shore(MathF.Tau * u) * (1 - v);
            return new(sin * r, 0.012f * Noise.Smooth(new(sin * r * 6, 0, cos * r * 6)), -cos * r);
        }, 48, 16, Water, (_, v) => Water.To(0x2F86C8, 0.5f * v));
        foreach (var (x, z, flower) in new[] { (0.5f, -0.45f, true), (0.75f, -0.2f, false), (0.35f, -0.72f, false), (0.62f, 0.12f, true), (-0.55f, -0.5f, true), (-0.75f, -0.3f, false), (0.1f, 0.55f, true) })
            k.At(x, 0.045f, z).Size(1.7f).LilyPad(flower);
        k.At(-0.55f, 0.06f, -0.52f).Turn(0.6f).Size(1.8f).Frog();
        k.At(-0.05f, 0.035f, 0.12f).Size(1.1f).Moves("paddle-duck-white");
        foreach (var (x, z) in new[] { (-0.05f, -0.5f), (0.28f, -0.12f), (-0.45f, -0.05f) }) k.At(x, 0.035f, z).Size(0.68f).Moves("paddle-duck-yellow");
        foreach (var (x, z) in new[] { (-0.15f, -0.72f), (0.4f, 0.38f) }) k.At(x, 0.045f, z).Moves("ripple-ring");
        k.At(-0.72f, 0, 0.98f).Moves("sway-willow");
        for (int i = 0; i < 16; i++) k.At(0.55f + k.Random(0, 0.45f), 0.02f, 0.62f + k.Random(0, 0.35f)).Reed(k.Random(0.35f, 0.6f));
        foreach (var (x, z) in new[] { (1.22f, -0.95f), (-1.22f, -0.9f), (1.3f, 0.5f) }) k.At(x, 0, z).Bush(0.55f, Leaf, Pink, White);
    }

    private static void Maypole(Kit k)
    {
        Paint[] ribbons = [Red, Straw, Sky, White, Pink, Leaf, Purple, Orange];
        k.Turned(Soil, 0.01f, (0.2f, 0), (0.16f, 0.06f), (0, 0.08f));
        for (int i = 0; i < 10; i++) k.Turn(i * 0.4f).At(0, 0.03f, -0.15f).Flower(k.Pick(Pink, Straw, White), 0.08f, 0.045f);
        k.Rope(White, 0.034f, 0.026f, new(0, 0, 0), new(0, 0.85f, 0), new(0, 1.7f, 0));
        for (int i = 0; i < 8; i++)
        {
            // A quarter step further round than the flowers, the ribbons come down between them.
            // There are eight colours for eight ribbons, so the two counts belong together.
            var side = k.Turn(i / 2f + 0.25f);
            side.Rope(ribbons[i], 0.017f, 0.017f, new(0, 1.62f, -0.03f), new(0.03f, 1.25f, -0.15f), new(-0.02f, 0.8f, -0.3f), new(0.02f, 0.35f, -0.4f), new(0, 0.04f, -0.42f));
            // Flowers at n = 0 and leaves at n = 1 alternate, sixteen in the round.
            for (int n = 0; n < 2; n++) k.Turn(i / 2f + n * 0.25f).At(0, 1.5f, -0.14f).Ball(0.055f, 0.05f, 0.05f, n == 0 ? k.Pick(Pink, Red, Straw, White) : k.Vary(Leaf), 7);
        }
        k.At(0, 1.74f, 0).Ball(0.06f, Gold, 9);
    }

    private static void Rainbow(Kit k)
    {
        Paint[] colors = [0xF2584A, 0xF99A3A, 0xFFD84A, 0x7CCB4A, 0x4FA6E8, 0x9A6CDC];
        for (int i = 0; i < colors.Length; i++)
        {
            // Radii go from 0.94 down to 0.6 for the six bands, the first colour being outermost.
            float r = 0.94f - i * 0.068f;
            // Twenty-five points follow half a circle from left to right, narrowed to 0.9 and
            // raised to 1.15.
            k.Rope(colors[i] with { Gloss = 0.3f }, 0.037f, 0.037f, [.. Enumerable.Range(0, 25).Select(n => new Vector3(-MathF.Cos(n * MathF.PI / 24) * r * 0.9f, MathF.Sin(n * MathF.PI / 24) * r * 1.15f, 0))]);
        }
        // The feet of the bands lie between 0.54 and 0.85 from the middle, so a cloud at 0.66
        // covers their bare ends.
        foreach (float x in new[] { -0.66f, 0.66f }) k.At(x, 0.02f, -0.02f).Cloud(0.62f, 0.5f);
        k.At(0.42f, 0, -0.34f).Basket(0.11f, Gold, 0.5f);
        k.At(-0.3f, 0, -0.3f).Grass(0.16f);
    }

    private static void LanternTree(Kit k)
    {
        Paint[] lights = [0xFFC84A, 0xFF8F6A, 0xFFE9A0, 0xB9E07A, 0xF59AC0];
        k.At(0, 0, 0.22f).Size(1.2f, 1.05f, 1.2f).RoundTree(1.5f, 0x4E9A52);
        for (int i = 0; i < 17; i++)
        {
            // The remainder keeps the height between 0 and 1 while jumping about, so neighbours
            // hang at different levels: i = 2 gives 0.74 and i = 3 gives 0.11. Higher lanterns are
            // drawn nearer the trunk, as the crown narrows.
            float a = i * 0.38f - 1.3f, y = i * 0.37f % 1;
            k.At(MathF.Sin(a) * (1.06f - 0.32f * y), 1.28f + 0.78f * y, 0.2f - MathF.Cos(a) * (1.06f - 0.32f * y)).PaperLantern(lights[i % 5], 0.085f + 0.02f * (i % 3));
        }
        k.At(-0.1f, 0, -0.5f).Size(1.35f).Seat(0.52f);
        foreach (var (x, z) in new[] { (0.72f, -0.62f), (-0.8f, -0.4f) }) k.At(x, 0, z).Bush(0.5f, Leaf, Straw, White);
    }

    private static void PearlShell(Kit k)
    {
        k.Turned(Stone, 0.02f, (0.94f, 0), (0.92f, 0.05f), (0, 0.05f));
        k.At(0, 0.04f, 0).Size(1, 1.4f, 1).Basin(0.78f, stone: Cream);
        k.At(0.02f, 0.2f, 0.2f).Turn(0.5f).Size(1.05f).Shell(1, 0xC6A6F2);
        k.At(0.04f, 0.34f, -0.16f).Ball(0.17f, new Paint(0xFFF6FA, 1), 16);
        // The jets stand at -0.34, 0.22, 0.78 and 1.34 quarter turns, evenly to both sides of 0.5,
        // the way the shell faces.
        for (int i = 0; i < 4; i++) k.Turn(i * 0.56f - 0.34f).At(0, 0.22f, -0.5f).Size(0.55f).Moves("water-jet");
        foreach (var (x, z, color) in new[] { (-0.72f, -0.7f, Pink), (0.78f, -0.66f, Sky) }) k.At(x, 0.03f, z).Turn(0.4f).Shell(0.2f, color.To(White, 0.3f));
    }

    private static void MoonSwing(Kit k)
    {
        Paint night = 0x39407E;
        foreach (float x in new[] { -0.82f, 0.82f })
            foreach (float z in new[] { -0.26f, 0.26f }) k.At(x, 0, z).Nod(z * -31).Box(0.09f, 1.82f, 0.09f, k.Vary(night), 0.025f);
        k.At(0, 1.74f, 0).Box(1.95f, 0.11f, 0.13f, night, 0.03f);
        foreach (float x in new[] { -0.98f, 0.98f }) k.At(x, 1.8f, 0).Ball(0.085f, Gold, 10);
        // The moon is laid on its back and made three times as thick, to be a seat and not a disc.
        k.At(0.05f, 0.86f, 0).Lean(83).Size(1, 1, 3).Moon(0.56f);
        foreach (float x in new[] { -0.46f, 0.46f }) k.Rope(Cream, 0.014f, 0.014f, new(x, 0.8f, 0), new(x, 1.3f, 0), new(x, 1.75f, 0));
        k.At(0, 0.44f, -0.02f).Ball(0.2f, 0.07f, 0.14f, Pink.To(White, 0.4f), 12);
        for (int i = 0; i < 6; i++)
        {
            // Remainder and step differ by 0.03, so each star hangs that much lower than the last,
            // from 1.42 down to 1.27.
            float x = (i - 2.5f) * 0.3f, low = 1.42f - i * 0.37f % 0.34f;
            k.Rope(Cream, 0.006f, 0.006f, new(x, low, -0.06f), new(x, 1.6f, -0.06f), new(x, 1.75f, -0.06f));
            // Five points, 72 degrees apart, share one centre and form the star.
            for (int n = 0; n < 5; n++) k.At(x, low, -0.06f).Lean(n * 72).Plate([new(-0.026f, 0), new(0.026f, 0), new(0, 0.08f)], 0.02f, new Paint(0xFFE58A, 0.4f, 1), 0.004f);
        }
        for (int i = 0; i < 14; i++) k.At(k.Random(-0.85f, 0.85f), 0, k.Random(-0.8f, -0.35f)).Flower(k.Pick(White, Lilac, Sky), k.Random(0.08f, 0.14f), 0.045f);
    }

    private static void GlassTree(Kit k)
    {
        Paint[] glass = [0x58C88A, 0xEAF6F4, 0xF0606A, 0x58C88A, 0xBFE9F2];
        k.Turned(0xF2DCA6, 0.02f, (0.85f, 0), (0.75f, 0.06f), (0, 0.09f));
        k.Rope(White, 0.13f, 0.06f, new(0, 0, 0), new(0.04f, 0.45f, 0.02f), new(-0.02f, 0.95f, 0), new(0.02f, 1.5f, 0));
        // Seven branches at 0.9 radians go once round the trunk, each starting 0.08 higher than
        // the one before.
        for (int i = 0; i < 7; i++) { float a = i * 0.9f; k.Rope(White, 0.045f, 0.02f, new(0, 0.62f + i * 0.08f, 0), new(MathF.Sin(a) * 0.3f, 0.95f + i * 0.08f, -MathF.Cos(a) * 0.3f), new(MathF.Sin(a) * 0.55f, 1.0f + i * 0.1f, -MathF.Cos(a) * 0.55f)); }
        for (int i = 0; i < 150; i++)
        {
            // Spreads 150 points evenly over a sphere: equal steps in height, the matching radius,
            // and the golden angle in radians between neighbours. The next line flattens the
            // sphere to 0.74 by 0.56 round a centre at 1.36.
            float y = 1 - 2 * (i + 0.5f) / 150, r = MathF.Sqrt(1 - y * y), a = i * 2.3999632f;
            k.At(MathF.Cos(a) * r * 0.74f, 1.36f + y * 0.56f, MathF.Sin(a) * r * 0.74f).Turn(k.Random(0, 4)).Nod(k.Random(-40, 40)).Gem(k.Random(0.13f, 0.2f), k.Vary(glass[i % 5], 0.08f));
        }
        for (int i = 0; i < 9; i++) { float a = i * 0.7f; k.At(MathF.Sin(a) * 0.62f, 0.05f, -MathF.Cos(a) * 0.62f).Gem(0.11f, glass[i % 5]); }
    }

    private static void Carousel(Kit k)
    {
        k.Turned(Stone, 0.02f, (1.36f, 0), (1.34f, 0.06f), (0, 0.06f));
        k.At(0, 0.06f, 0).Turned(Cream, 0.02f, (1.2f, 0), (1.2f, 0.13f), (0, 0.13f));
        for (int i = 0; i < 16; i++) k.Turn(i / 4f).At(0, 0.09f, -1.2f).Ball(0.05f, 0.05f, 0.02f, i % 2 == 0 ? Coral : Gold, 8);
        k.At(0, 0.19f, 0).Turned(Plank, 0.01f, (1.16f, 0), (1.16f, 0.015f), (0, 0.015f));
        k.At(0, 0.2f, 0).Turned(White, 0.02f, (0.3f, 0), (0.24f, 0.1f), (0.22f, 1.15f), (0, 1.15f));
        for (int i = 0; i < 8; i++) k.Turn(i / 2f).At(0, 0.42f, -0.235f).Plate([new(-0.06f, 0.14f), new(0, 0), new(0.06f, 0.14f), new(0, 0.34f)], 0.02f, i % 2 == 0 ? Gold : BlueGlass, 0.006f);
        // The roof begins at 1.36, where the poles of the turning part end as well: 0.2 + 1.16.
        k.At(0, 1.36f, 0).ConeRoof(1.3f, 0.72f, Coral, Straw, bell: true);
        for (int i = 0; i < 16; i++) k.Turn(i / 4f).At(0, 1.32f, -1.3f).Ball(0.045f, new Paint(0xFFE9A0, 0.3f, 1.1f), 7);
        foreach (var (x, z) in new[] { (-1.3f, -1.1f), (1.12f, -1.3f), (1.34f, 0.9f) }) k.At(x, 0, z).Bush(0.5f, Leaf, Pink, White);
    }

    /// <summary>After a quarter of a turn it looks the same again.</summary>
    private static void CarouselAnimals(Kit k, float time)
    {
        for (int i = 0; i < 8; i++)
        {
            // One unit of time is a quarter turn. It moves each animal two places on, to where one
            // of the same kind stood, which is why the picture repeats.
            float turn = i / 2f + time;
            var seat = k.Turn(turn).At(0, 0.2f, -0.88f);
            seat.Rope(Gold, 0.017f, 0.017f, new(0, 0, 0), new(0, 0.6f, 0), new(0, 1.16f, 0));
            // The sine goes through a full wave in one quarter turn, so it too repeats at time 1.
            // Neighbours are half a step apart and therefore move oppositely, one at 0.20 when the
            // next is at 0.06.
            var animal = seat.At(0, 0.13f + 0.07f * MathF.Sin(turn * MathF.Tau), 0).Turn(1).Size(1.1f);
            if (i % 2 == 0) animal.Donkey();
            else animal.At(0, 0.05f, 0).Size(2.4f).Duck();
        }
    }

    private static void Carillon(Kit k)
    {
        Paint[] metals = [new(0xE8A23A, 0.7f), new(0xD8DCE8, 0.7f), new(0xD9774A, 0.6f)];
        k.Masonry(1.7f, 0.16f, 1.2f, Stone, 0.2f, 1);
        foreach (float x in new[] { -0.76f, 0.76f })
            foreach (float z in new[] { -0.28f, 0.28f }) k.At(x, 0.16f, z).Box(0.1f, 1.72f, 0.1f, k.Vary(Timber), 0.025f);
        foreach (float y in new[] { 1.02f, 1.8f })
        {
            k.At(0, y, 0).Box(1.62f, 0.09f, 0.12f, k.Vary(Timber), 0.02f);
            foreach (float x in new[] { -0.76f, 0.76f }) k.At(x, y, 0).Box(0.09f, 0.09f, 0.66f, k.Vary(Timber), 0.02f);
        }
        // With the mouth at 0.6 and a size of 0.46, a bell ends at 1.06, inside the beam that
        // spans 1.02 to 1.11. The upper row fits its own beam likewise.
        for (int i = 0; i < 3; i++) k.At((i - 1) * 0.5f, 0.6f, 0).Bell(0.46f, metals[i]);
        for (int i = 0; i < 5; i++) k.At((i - 2) * 0.29f, 1.52f, 0).Bell(0.29f, metals[(i + 1) % 3]);
        k.At(0, 1.88f, 0).GableRoof(1.8f, 0.86f, 0.42f, Purple);
        k.At(0.2f, 0.16f, -0.42f).Turn(0.4f).Size(1.7f).Frog();
        foreach (var (x, z) in new[] { (-0.82f, -0.76f), (0.86f, -0.72f) }) k.At(x, 0, z).Bush(0.5f, Leaf, Purple, White);
    }

    private static void GreatCake(Kit k)
    {
        k.Turned(Stone, 0.02f, (0.96f, 0), (0.94f, 0.08f), (0, 0.08f));
        k.At(0, 0.08f, 0).Turned(White, 0.01f, (0.88f, 0), (0.9f, 0.03f), (0, 0.03f));
        // Runs upwards with the tiers and ends at 1.37, where candles and bell are set after the
        // loop.
        float y = 0.11f;
        var icing = Pink.To(White, 0.35f);
        for (int tier = 0; tier < 3; tier++)
        {
            float r = 0.76f - tier * 0.22f, height = 0.42f - tier * 0.04f;
            var layer = k.At(0, y, 0);
            layer.Turned(0xF0C88A, 0.02f, (r, 0), (r, height), (0, height));
            layer.At(0, height * 0.42f, 0).Turned(Red.To(Pink, 0.3f), 0.01f, (r, 0), (r + 0.015f, 0.02f), (r, 0.05f));
            layer.At(0, height, 0).Turned(icing, 0.03f, (r + 0.03f, -0.06f), (r + 0.04f, 0), (r, 0.04f), (0, 0.045f));
            // Smaller tiers get fewer drops, 18, 14 and 10. The counts are even, so the cherries
            // on every second drop stay evenly spaced where the circle closes.
            int drops = 18 - tier * 4;
            for (int i = 0; i < drops; i++)
            {
                var side = k.Turn(i * 4f / drops).At(0, y + height, 0);
                side.At(0, -0.08f, -r - 0.02f).Ball(0.045f, k.Random(0.06f, 0.11f), 0.03f, icing, 7);
                if (i % 2 == 0) side.At(0, 0.07f, -r + 0.07f).Ball(0.06f, 0.065f, 0.06f, Red with { Gloss = 0.5f }, 8);
            }
            // The icing is 0.045 thick but only 0.04 is added, so the next tier sinks in a little.
            y += height + 0.04f;
        }
        for (int i = 0; i < 6; i++) k.Turn(i * 0.667f).At(0, y, -0.17f).Candle(0.24f, 0.032f, i % 2 == 0 ? Sky : Straw);
        k.At(0, y, 0).Bell(0.2f);
        k.At(0.7f, 0.08f, -0.62f).Turn(0.5f).Size(1.5f).Bird(White);
    }

    private static void LongTable(Kit k)
    {
        foreach (float x in new[] { -1.5f, -0.5f, 0.5f, 1.5f }) k.At(x, 0, 0).Box(0.09f, 0.34f, 0.5f, k.Vary(Timber), 0.02f);
        k.At(0, 0.34f, 0).Box(3.3f, 0.05f, 0.74f, k.Vary(Plank), 0.015f);
        k.At(0, 0.385f, 0).Box(3.12f, 0.014f, 0.78f, White, 0.004f);
        // Points of cloth 0.24 wide at steps of 0.24 make an unbroken edge along the front.
        for (int i = 0; i < 13; i++) k.At((i - 6) * 0.24f, 0.26f, -0.385f).Plate([new(-0.12f, 0.13f), new(0, 0), new(0.12f, 0.13f)], 0.012f, i % 2 == 0 ? Coral : White, 0.003f);
        for (int i = 0; i < 11; i++)
        {
            var place = k.At((i - 5) * 0.29f, 0.4f, i % 2 * 0.2f - 0.12f);
            // Eleven places share six dishes, so the cauldron comes just once, at i = 5, which is
            // the middle of the table.
            switch (i % 6)
            {
                case 0: place.Loaf(0.075f); break;
                case 1: place.Jug(0.11f, Sky); break;
                case 2: place.Turned(White, 0.008f, (0.07f, 0), (0.13f, 0.02f), (0, 0.015f)); place.At(0, 0.05f, 0).Ball(0.07f, 0.05f, 0.07f, Orange, 9); break;
                case 3: place.Cheese(0.1f); break;
                case 4: place.Candle(0.2f, 0.03f); break;
                default: place.Cauldron(0.15f, Orange); break;
            }
        }
        for (int i = 0; i < 7; i++) foreach (float z in new[] { -0.62f, 0.62f }) k.At((i - 3) * 0.46f, 0, z).Size(1.4f).Stool();
        foreach (float x in new[] { -1.82f, 1.82f }) k.At(x, 0, 0.5f).Box(0.07f, 1.35f, 0.07f, k.Vary(Timber), 0.02f);
        // Two strings meet at the middle pole, so their shared end must be the same point in both
        // calls.
        k.Pennants(new(-1.82f, 1.3f, 0.5f), new(0, 1.34f, 0.5f), Red, Straw, Sky, White);
        k.Pennants(new(0, 1.34f, 0.5f), new(1.82f, 1.3f, 0.5f), Red, Straw, Sky, White);
        k.At(0, 0, 0.5f).Box(0.07f, 1.38f, 0.07f, k.Vary(Timber), 0.02f);
        k.At(1.72f, 0, -0.62f).Turn(1.6f).Size(1.3f).Donkey();
        k.At(-1.75f, 0, -0.6f).Bush(0.6f, Leaf, Red, Straw);
    }

    private static void BigWheel(Kit k)
    {
        k.Yard(2.8f, 2.8f, 0xD8C69C);
        k.Masonry(1.9f, 0.1f, 1.1f, Stone, 0.2f, 1);
        foreach (float z in new[] { -0.42f, 0.42f })
            foreach (float x in new[] { -0.8f, 0.8f }) k.Rope(White, 0.07f, 0.05f, new(x, 0.05f, z), new(x / 2, 1.0f, z), new(0, 1.95f, z));
        // The axle is laid along z, and starting it at -0.46 for a length of 0.92 centres it
        // between the two stands.
        k.At(0, 1.95f, 0).Nod(-90).At(0, -0.46f, 0).Turned(Gold, 0.02f, (0.16f, 0), (0.16f, 0.92f), (0, 0.92f));
        k.At(1.05f, 0, -1.05f).Size(1.2f).Seat(0.5f);
        k.At(-1.1f, 0, -1.1f).Lantern(0.8f);
        foreach (var (x, z) in new[] { (-0.6f, -1.2f), (1.3f, 0.2f), (0.3f, -1.25f) }) k.At(x, 0, z).Bush(0.5f, Leaf, Pink, White);
    }

    /// <summary>After an eighth of a turn it looks the same again.</summary>
    private static void BigWheelCabins(Kit k, float time)
    {
        const float Radius = 1.3f;
        var hub = k.At(0, 1.95f, 0);
        foreach (float z in new[] { -0.25f, 0.25f })
        {
            // The 41st point repeats the first and closes the rim. The rim is one colour all
            // round, so it need not turn with time.
            hub.At(0, 0, z).Rope(Coral, 0.038f, 0.038f, [.. Enumerable.Range(0, 41).Select(i => new Vector3(MathF.Sin(i * MathF.Tau / 40), MathF.Cos(i * MathF.Tau / 40), 0) * Radius)]);
            // Time is taken away here and added for the cabins, as Lean runs the other way round
            // than the sine and cosine there. With equal signs the spokes would turn against the
            // cabins.
            for (int i = 0; i < 8; i++) hub.At(0, 0, z).Lean((i + 0.5f - time) * 45).Box(0.045f, Radius, 0.03f, Cream, 0.01f);
            for (int i = 0; i < 16; i++) hub.At(0, 0, z - 0.03f).Lean(i * 22.5f - time * 45).At(0, Radius, 0).Ball(0.04f, new Paint(0xFFF2B0, 0.3f, 1.1f), 6);
        }
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f + time) * MathF.Tau / 8);
            // Cabins are moved along the circle but never tilted, so they hang upright. The lowest
            // comes to 1.95 - 1.3 - 0.42 = 0.23, above the stone base of 0.1; a larger radius
            // would soon use up that room.
            var cabin = hub.At(sin * Radius, cos * Radius - 0.42f, 0);
            cabin.Turned(Sky, 0.02f, (0, 0), (0.15f, 0.01f), (0.2f, 0.1f), (0.2f, 0.18f), (0.17f, 0.18f), (0.16f, 0.1f));
            foreach (float x in new[] { -0.16f, 0.16f }) cabin.At(x, 0.16f, 0).Box(0.018f, 0.24f, 0.018f, Gold, 0.004f);
            cabin.At(0, 0.38f, 0).Turned(Straw, 0.01f, (0.23f, 0), (0.1f, 0.09f), (0, 0.13f));
            cabin.At(0, 0.1f, -0.02f).Turn(0.4f).Size(1.5f).Duck();
        }
    }
}

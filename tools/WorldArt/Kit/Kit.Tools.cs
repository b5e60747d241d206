/*
 * Builds workshop tools and furnishings, mostly from Turned, which spins a profile of radius and
 * height pairs around the upright axis. Larger pieces keep a moved frame in a variable and place
 * their details from it, as the kiln does with its door. Campfire and Kiln both call Embers for
 * their glow. Many measures are repeated between a body and the bands, tiles or lids that sit on
 * it, so a change to a profile has to be carried over to those by hand.
 */
namespace WorldArt;

/// <summary>The bigger tools of the workshops.</summary>
internal sealed partial class Kit
{
    /// <summary>Glowing coals.</summary>
    public void Embers(float radius)
    {
        for (int i = 0; i < 26; i++)
        {
            // Steps of 2.4 radians, close to the golden angle, keep the coals from lining up in
            // spokes, and the square root spreads them evenly over the disc. Coal 0 lies in the
            // middle and coal 13 at 0.71 of the radius.
            float a = i * 2.4f, r = radius * MathF.Sqrt(i / 26f);
            At(MathF.Cos(a) * r, Random(0, 0.03f), MathF.Sin(a) * r)
                .Ball(radius * 0.2f, radius * 0.16f, radius * 0.2f,
                    i % 3 == 0 ? Colors.DarkTimber : new Paint(Pick(0xFF7A2A, 0xFFB03A, 0xFF5A2A), 0, 1.2f), 5);
        }
        // Five taller lumps stand above the coals, kept to the inner half of the radius along x
        // and z.
        for (int i = 0; i < 5; i++)
        {
            At(Random(-0.5f, 0.5f) * radius, radius * 0.35f, Random(-0.5f, 0.5f) * radius)
                .Ball(radius * 0.18f, radius * Random(0.35f, 0.6f), radius * 0.18f, new Paint(0xFFC040, 0, 1.35f), 7);
        }
    }

    /// <summary>
    /// Nine stones share the full circle of four quarter turns, and the logs point at 0, 45, 90 and
    /// 135 degrees. The embers get 0.7 of the radius so that they stay inside the ring.
    /// </summary>
    public void Campfire(float radius)
    {
        for (int i = 0; i < 9; i++) Turn(i * 4f / 9).At(0, 0.02f, -radius).Ball(0.055f, 0.045f, 0.05f, Vary(Colors.Stone), 6);
        for (int i = 0; i < 4; i++) Turn(i * 0.5f).At(0, 0.04f, 0).Log(0.035f, radius * 1.7f);
        At(0, 0.05f, 0).Embers(radius * 0.7f);
    }

    /// <summary>A round kiln that narrows to its chimney.</summary>
    public void Kiln(float size, Paint clay)
    {
        // Everything below hangs on this scaled frame, so the numbers are those of a kiln of size
        // 1. A part placed without it would ignore the size.
        var kiln = Size(size);
        kiln.At(0, 1.5f, 0).Mark("smoke");
        // The profile climbs the outside, turns inwards at 1.5 and goes back down to 1.3, which
        // leaves the chimney with an open mouth.
        kiln.Turned(clay.To(DarkWood, 0.15f), 0.02f, (0.40f, 0), (0.40f, 0.35f), (0.31f, 0.75f), (0.15f, 1.15f), (0.13f, 1.4f),
            (0.16f, 1.45f), (0.16f, 1.5f), (0.10f, 1.5f), (0.10f, 1.3f));
        // A tuple holds the lower and upper radius, the lower and upper height, and the rows of
        // tiles. The heights repeat the bends of the profile above, and the radii lie on it or
        // just outside, so the two lists must change together.
        foreach (var (from, to, low, high, rows) in ((float, float, float, float, int)[])[(0.405f, 0.405f, 0, 0.35f, 4),
            (0.40f, 0.315f, 0.35f, 0.75f, 4), (0.315f, 0.155f, 0.75f, 1.15f, 4), (0.15f, 0.13f, 1.15f, 1.4f, 3)])
        {
            kiln.At(0, low, 0).Tiles(Round(from, to, high - low), rows, 0.15f, clay, 0.025f, true, true);
        }

        foreach (float y in (ReadOnlySpan<float>)[0.35f, 0.76f])
        {
            // The outer radius shrinks with height to follow the taper: 0.425 for the lower ring
            // and about 0.335 for the upper, a little outside the clay.
            kiln.At(0, y, 0).Turned(Colors.Iron, 0.004f, (0.3f, 0), (0.425f - (y - 0.35f) * 0.22f, 0.003f),
                (0.425f - (y - 0.35f) * 0.22f, 0.035f), (0.3f, 0.04f));
        }

        // The door is turned 31.5 degrees from the front and set at the foot's radius of 0.40; the
        // glowing arch and the embers then step further out so that the frame does not hide them.
        var door = kiln.Turn(0.35f).At(0, 0, -0.40f);
        door.Plate(Arch(0.32f, 0.34f), 0.05f, Vary(Colors.DarkStone), 0.02f);
        door.At(0, 0, -0.04f).Plate(Arch(0.22f, 0.27f), 0.016f, new Paint(0xFF8A2E, 0, 1.2f), 0.004f);
        door.At(0, 0.03f, -0.06f).Embers(0.05f);
    }

    public void PottersWheel()
    {
        // One profile makes the wide foot, the thin shaft and the head. The head ends at 0.285,
        // which is where the jug has to stand.
        Turned(Colors.Timber, 0.01f, (0.17f, 0), (0.17f, 0.05f), (0.03f, 0.05f), (0.03f, 0.24f), (0.14f, 0.25f),
            (0.14f, 0.285f), (0, 0.285f));
        At(0, 0.285f, 0).Jug(0.09f, 0xB98A72);
        At(-0.24f, 0, 0.08f).Stool();
        At(0.22f, 0, 0.05f).Bucket(Colors.Water);
    }

    /// <summary>A loom with half a cloth on it; it looks forward.</summary>
    public void Loom(float width, Paint? cloth = null)
    {
        var first = cloth ?? Colors.Purple;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            At(side * width / 2, 0, 0).Box(0.05f, 0.62f, 0.06f, Vary(Colors.Timber), 0.014f);
            At(side * width / 2, 0, 0.01f).Box(0.06f, 0.05f, 0.3f, Vary(Colors.Timber), 0.014f);
        }
        // Turned builds upwards, so leaning by -90 degrees lays the roller on its side, from the
        // left post to the right one.
        foreach (float y in (ReadOnlySpan<float>)[0.16f, 0.58f])
            At(-width / 2, y, 0).Lean(-90).Turned(Colors.Plank, 0.006f, (0.03f, 0), (0.03f, width));
        // The subtraction of 6.5 centres the 14 threads. They reach from 0.17 to 0.59, while the
        // four bands of cloth in front of them end at 0.40, so the upper threads stay bare.
        for (int i = 0; i < 14; i++) At((i - 6.5f) * width / 16, 0.17f, -0.028f).Box(0.008f, 0.42f, 0.006f, Colors.Cream, 0.001f);
        for (int i = 0; i < 4; i++)
            At(0, 0.18f + i * 0.055f, -0.034f).Box(width * 0.88f, 0.055f, 0.012f, i % 2 == 0 ? first : Colors.Straw, 0.003f);
    }

    /// <summary>
    /// The body scales with the radius, up to 3.05 times it in height; only the coloured band keeps
    /// a fixed height of about 0.03.
    /// </summary>
    public void MilkCan(float radius)
    {
        Paint tin = new(0xC6D2E4, 0.7f);
        Turned(tin, 0.008f, (radius, 0), (radius, radius * 2), (radius * 0.6f, radius * 2.5f), (radius * 0.6f, radius * 2.8f),
            (radius * 0.74f, radius * 2.85f), (radius * 0.74f, radius * 3.0f), (0, radius * 3.05f));
        At(0, radius * 0.5f, 0).Turned(Colors.Sky, 0.003f, (radius * 0.98f, 0), (radius * 1.03f, 0.002f), (radius * 1.03f, 0.03f),
            (radius * 0.98f, 0.032f));
    }

    /// <summary>A butter churn.</summary>
    public void Churn()
    {
        var wood = Vary(Colors.Plank);
        Turned(wood, 0.01f, (0.10f, 0), (0.075f, 0.32f), (0, 0.32f));
        foreach (float y in (ReadOnlySpan<float>)[0.05f, 0.23f])
        {
            // The wall loses 0.025 of radius over 0.32 of height, about 0.08 per unit. The hoops
            // use that same slope and so stay some 0.004 outside the wood at both heights.
            At(0, y, 0).Turned(Colors.Iron, 0.003f, (0.08f, 0), (0.104f - y * 0.08f, 0.002f), (0.104f - y * 0.08f, 0.022f),
                (0.08f, 0.024f));
        }

        At(0, 0.32f, 0).Turned(Colors.Timber, 0.004f, (0.012f, 0), (0.012f, 0.2f), (0, 0.2f));
        At(0, 0.5f, 0).Box(0.1f, 0.02f, 0.02f, Colors.Timber, 0.006f);
    }

    /// <summary>Shelves with jars.</summary>
    public void Shelf(int boards, params Paint[] jars)
    {
        // A shelf takes 0.17 of height, here and in the loop below, so the side boards grow with
        // the number of shelves.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(side * 0.19f, 0, 0).Box(0.03f, boards * 0.17f + 0.03f, 0.13f, Vary(Colors.Timber), 0.008f);
        for (int i = 0; i < boards; i++)
        {
            At(0, 0.05f + i * 0.17f, 0).Box(0.38f, 0.025f, 0.13f, Vary(Colors.Plank), 0.006f);
            for (int j = 0; j < 4; j++)
            {
                // Boards start at 0.05 and are 0.025 thick, so a jar stands at 0.075 above the
                // start of its shelf.
                var jar = At((j - 1.5f) * 0.085f, 0.075f + i * 0.17f, -0.02f);
                // Adding the shelf number shifts the colours by one per shelf: three paints run 0
                // 1 2 0, then 1 2 0 1. Pass at least one paint, as the remainder by zero would
                // throw.
                jar.Turned(jars[(i + j) % jars.Length] with { Gloss = 0.7f }, 0.01f, (0.032f, 0), (0.034f, 0.065f),
                    (0.026f, 0.075f), (0, 0.075f));
                jar.At(0, 0.072f, 0).Turned(Colors.Cream, 0.004f, (0.033f, 0), (0.033f, 0.016f), (0, 0.018f));
            }
        }
    }

    /// <summary>Fresh candles hang on a frame to dry.</summary>
    public void CandleRack()
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) At(side * 0.27f, 0, 0).Box(0.04f, 0.5f, 0.04f, Vary(Colors.Timber), 0.012f);
        At(0, 0.47f, 0).Box(0.62f, 0.035f, 0.035f, Vary(Colors.Timber), 0.01f);
        for (int i = 0; i < 8; i++)
        {
            float x = (i - 3.5f) * 0.066f, drop = Random(0.16f, 0.24f);
            // The base drops by the random length while the profile ends at drop - 0.04, so the
            // candles end at y 0.43 whatever their length. The wicks start there and reach the bar
            // at 0.47.
            At(x, 0.47f - drop, 0).Turned(Pick<Paint>(Colors.Cream, Colors.Cream, 0xF7C36A, 0xF29A8A), 0.004f, (0, 0), (0.019f, 0.01f),
                (0.017f, drop - 0.05f), (0, drop - 0.04f));
            At(x, 0.43f, 0).Box(0.006f, 0.05f, 0.006f, Colors.Timber, 0.001f);
        }
    }

    /// <summary>A water wheel that turns in the x-y plane.</summary>
    public void MillWheel(float radius)
    {
        // The origin is the axle and not the ground, so the caller must raise the wheel. The
        // twelve paddles are 0.2 deep to span both rims, and reach from 0.78 to 1.04 of the
        // radius, just past them.
        foreach (float z in (ReadOnlySpan<float>)[-0.09f, 0.09f]) At(0, 0, z).Wheel(radius);
        for (int i = 0; i < 12; i++) Lean(i * 30).At(0, radius * 0.78f, 0).Box(0.02f, radius * 0.26f, 0.2f, Vary(Colors.Plank), 0.004f);
        At(0, 0, 0).Ball(0.05f, 0.05f, 0.16f, Colors.Iron, 7);
    }

    /// <summary>A wooden frame with a wheel on top that pulls up what is below.</summary>
    public void WinchTower(float height)
    {
        for (int side = 0; side < 4; side++)
        {
            // The extra half step puts the legs on the corners. Their foot distance and tilt are
            // fixed, so the tops close in as the tower grows: 0.08 from the middle at a height of
            // 1, and at the middle near 1.53.
            Turn(side + 0.5f).At(0, 0, -0.24f).Nod(9).Box(0.06f, height, 0.06f, Vary(Colors.Timber), 0.015f);
            Turn(side).At(0, height * 0.5f, -0.12f).Box(0.3f, 0.05f, 0.04f, Vary(Colors.Timber), 0.012f);
        }
        At(0, height, 0).Turn(0.5f).Wheel(0.2f);
    }

    /// <summary>A small figure of stone with a hat.</summary>
    public void Statue()
    {
        // The paint is mixed once and not varied, so that the parts look carved from one block.
        var stone = Colors.Stone.To(Colors.White, 0.2f);
        Turned(stone, 0.02f, (0.10f, 0), (0.12f, 0.03f), (0.085f, 0.2f), (0.095f, 0.26f), (0.04f, 0.3f), (0, 0.3f));
        At(0, 0.36f, 0).Ball(0.075f, stone, 9);
        At(0, 0.41f, 0).Turned(stone, 0.008f, (0.11f, 0), (0.11f, 0.015f), (0.06f, 0.02f), (0.05f, 0.09f), (0, 0.1f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Rope(stone, 0.025f, 0.022f, new(side * 0.085f, 0.24f, 0), new(side * 0.13f, 0.17f, -0.02f), new(side * 0.08f, 0.13f, -0.07f));
    }
}

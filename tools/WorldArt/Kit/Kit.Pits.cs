/*
 * Builds props for mines, quarries and sawpits from boxes, ropes, plates and turned profiles. At,
 * Turn, Nod and Lean each give back a kit with a moved frame, so a chain places one part and the
 * next statement starts again from the caller's frame. Turn counts quarter turns, Nod and Lean
 * count degrees, y points up and forward is negative z. The methods do not call one another, but
 * MineCart and Rails must agree on how far the rails lie apart.
 */
namespace WorldArt;

/// <summary>What miners, masons and sawyers work with.</summary>
internal sealed partial class Kit
{
    /// <summary>A small wagon on rails that points forward.</summary>
    public void MineCart(Paint? load = null)
    {
        // The wheels stand 0.12 to either side, the same offset that Rails gives its rails, so
        // change both together. A wheel lies in the x-y plane until the quarter turn makes it roll
        // along z.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) At(side * 0.12f, 0.06f, end * 0.09f).Turn(1).Wheel(0.055f, Colors.Iron);
        for (int side = 0; side < 4; side++)
        {
            // Even sides close the short ends and odd sides the long flanks, so the wider 0.33
            // planks stand nearer to the middle, at 0.12 instead of 0.16.
            Turn(side).At(0, 0.08f, side % 2 == 0 ? -0.16f : -0.12f).Nod(8)
                .Box(side % 2 == 0 ? 0.25f : 0.33f, 0.19f, 0.03f, Vary(Colors.Plank), 0.01f);
        }

        At(0, 0.08f, 0).Box(0.22f, 0.12f, 0.3f, Colors.DarkTimber);
        foreach (float y in (ReadOnlySpan<float>)[0.10f, 0.22f]) At(0, y, 0).Box(0.28f, 0.025f, 0.37f, Colors.Iron, 0.008f);
        if (load is not { } color) return;
        for (int i = 0; i < 12; i++)
        {
            // The lumps form a grid of three columns and four rows; i / 3 is a whole-number
            // division. Lumps 4 and 7 are the two in the middle and lie 0.06 higher, which heaps
            // the load: lump 4 lands at x 0, y 0.31, z -0.04.
            At((i % 3 - 1) * 0.075f, 0.25f + (i is 4 or 7 ? 0.06f : 0), (i / 3 - 1.5f) * 0.08f).Turn(Random(0, 4))
                .Ball(0.055f, 0.05f, 0.05f, Vary(color, 0.2f), 5);
        }
    }

    /// <summary>Rails on sleepers along the current z direction.</summary>
    public void Rails(float length)
    {
        // Only whole sleepers are laid, centred on the origin: a length of 1 gives 7, from z -0.42
        // to 0.42. Below 0.14 there are none, though the rails are still drawn.
        int sleepers = (int)(length / 0.14f);
        for (int i = 0; i < sleepers; i++)
            At(0, 0, (i + 0.5f - sleepers / 2f) * 0.14f).Box(0.34f, 0.025f, 0.065f, Vary(Colors.Timber), 0.01f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) At(side * 0.12f, 0.02f, 0).Box(0.022f, 0.03f, length, Colors.Iron, 0.006f);
    }

    /// <summary>A wooden crane that reaches forward.</summary>
    public void Crane(float height = 1.1f, float reach = 0.6f, Paint? load = null)
    {
        Box(0.36f, 0.05f, 0.36f, Vary(Colors.Timber), 0.015f);
        Box(0.09f, height, 0.09f, Vary(Colors.Timber), 0.02f);
        At(0, height * 0.93f, 0.12f).Nod(-72).Box(0.07f, reach + 0.25f, 0.07f, Vary(Colors.Plank), 0.02f);
        At(0, height * 0.55f, 0).Nod(-42).Box(0.05f, reach * 0.75f, 0.05f, Vary(Colors.Plank), 0.015f);
        // The boom is tilted 72 degrees from upright and so climbs about 0.31 per unit of its
        // length. This estimates where the rope leaves it, 1.203 with the default sizes; a new
        // tilt needs a new factor.
        float top = height * 0.93f + reach * 0.30f;
        // Both ropes meet at y 0.42 above the load. That height is fixed, so a taller crane gets a
        // longer rope and not a higher load.
        Rope(Colors.Straw, 0.011f, 0.011f, new(0, top, -reach + 0.03f), new(0, top * 0.75f, -reach), new(0, 0.42f, -reach));
        At(0, 0.16f, -reach).Box(0.2f, 0.2f, 0.2f, load ?? Vary(Colors.Stone), 0.035f);
        Rope(Colors.Straw, 0.01f, 0.01f, new(-0.1f, 0.3f, -reach), new(0, 0.42f, -reach), new(0.1f, 0.3f, -reach));
        At(0, height * 0.35f, 0.06f).Turn(1).Wheel(0.13f);
    }

    /// <summary>A soft hill; the ground below it is hidden.</summary>
    public void Mound(float rx, float height, float rz, Paint paint, bool grass = true)
    {
        // Drawn once and captured by the skin, so that the sheet and the grass see the same bumps
        // when they evaluate it separately.
        float seed = Random(0, 99);
        Skin skin = (u, v) =>
        {
            // Noise is sampled on a circle and not along u itself, so u = 0 and u = 1 give the
            // same point and the hill closes without a seam.
            var (sin, cos) = MathF.SinCos(MathF.Tau * u);
            float r = MathF.Cos(v * MathF.PI / 2) * (0.92f + 0.16f * Noise.Smooth(new(sin * 1.7f + seed, v * 2, cos * 1.7f)));
            // At v = 1 the radius falls to zero and the factor 1 - v removes the height noise, so
            // the rim meets in one point at 0.9 of the height. Without that factor the top would
            // tear into spikes.
            return new(
                rx * r * sin,
                height * MathF.Sin(v * MathF.PI / 2) * (0.9f + 0.2f * Noise.Smooth(new(sin * 2, 5, cos * 2 + seed)) * (1 - v)),
                -rz * r * cos);
        };
        Sheet(skin, 40, 16, paint, (u, v) => paint.To(0x2E6A3A, 0.45f * (1 - v)).To(0xFFF07A, 0.12f * v));
        if (!grass) return;
        // The number of blades follows the footprint: radii of 0.5 and 0.5 give 275.
        for (int i = 0; i < 1100 * rx * rz; i++)
        {
            float u = Random(0, 1), v = Random(0, 0.97f);
            var p = skin(u, v);
            At(p.X, p.Y - 0.005f, p.Z).Blade(Random(0.05f, 0.085f), Vary(paint.To(0xB8D860, 0.1f + 0.3f * v), 0.08f));
        }
    }

    /// <summary>A natural rock face: blocks of many sizes that lean against each other.</summary>
    public void Crag(float width, float height, float depth, Paint paint)
    {
        // A darker core, smaller than the crag, fills what shows between the blocks.
        Box(width * 0.86f, height * 0.82f, depth * 0.8f, paint.To(Colors.DarkStone, 0.5f), 0.06f);
        int rows = Math.Max(2, (int)(height / 0.24f));
        for (int row = 0; row < rows; row++)
        {
            for (int side = 0; side < 2; side++)
            {
                // Only the front and one flank get blocks. For the flank, width and depth swap
                // roles: one is the length to fill, the other gives the distance to the face.
                float across = side == 0 ? width : depth, away = (side == 0 ? depth : width) / 2;
                int count = Math.Max(2, (int)(across / 0.3f));
                for (int i = 0; i <= count; i++)
                {
                    // Odd rows shift by half a step, like bricks. With a width of 1 there are 3
                    // steps, so the last block of an odd row would sit at 0.61, past the edge at
                    // 0.5, and is skipped.
                    float size = Random(0.8f, 1.3f), x = ((i + (row & 1) * 0.5f) / count - 0.5f) * across * 0.92f;
                    if (MathF.Abs(x) > across / 2) continue;
                    // Blocks are cut a little larger than their cell so that neighbours tend to
                    // overlap, and each row lies 0.03 further back than the one below.
                    Turn(side)
                        .At(x, row * height / rows, 0.1f - away + row * 0.03f)
                        .Turn(Random(-0.3f, 0.3f))
                        .Lean(Random(-9, 9))
                        .Box(across / count * 1.05f * size, height / rows * 1.1f * size, 0.3f,
                            Vary(paint.To(Colors.DarkStone, 0.3f * (1 - row / (float)rows)), 0.14f), 0.05f);
                }
            }
        }

        // Five broad slabs start inside the core, whose top is at 0.82 of the height, and end
        // between 0.96 and 1.12 of it, so the crag may rise above the height asked for.
        for (int i = 0; i < 5; i++)
        {
            At(Random(-0.35f, 0.35f) * width, height * 0.78f, Random(-0.25f, 0.3f) * depth).Turn(Random(0, 4))
                .Box(width * 0.35f, height * Random(0.18f, 0.34f), depth * 0.4f, Vary(paint, 0.1f), 0.06f);
        }
    }

    /// <summary>
    /// The first shard stands upright at full size; the other four tip outwards at steps of 72
    /// degrees and are shorter. The pairs given to Turned are radius and height, and ending at
    /// radius 0 makes the point.
    /// </summary>
    public void Crystal(float size, Paint paint)
    {
        for (int i = 0; i < 5; i++)
        {
            Turn(i * 0.8f)
                .Nod(i == 0 ? 0 : -26)
                .Turned(Vary(paint, 0.12f) with { Gloss = 0.9f }, 0.01f, (size * 0.16f, 0), (size * 0.2f, size * (i == 0 ? 0.75f : 0.45f)),
                    (0, size * (i == 0 ? 1 : 0.65f)));
        }
    }

    /// <summary>A timbered way into the hill behind it.</summary>
    public void MineMouth(float width = 0.6f, float height = 0.7f)
    {
        At(0, 0, 0.02f).Plate(Arch(width, height), 0.03f, 0x2E2030, 0.01f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            At(side * width * 0.52f, 0, -0.06f).Lean(side * 4).Box(0.11f, height * 0.95f, 0.14f, Vary(Colors.Timber), 0.025f);
        At(0, height * 0.9f, -0.08f).Box(width * 1.4f, 0.13f, 0.18f, Vary(Colors.Timber), 0.025f);
        At(width * 0.42f, height * 0.5f, -0.16f).Lantern(0.32f);
    }

    /// <summary>A shovel or a pick that leans back.</summary>
    public void Shovel(bool pick = false)
    {
        // Handle and head are both placed from this tilted frame, so they lean as one piece.
        var tool = Nod(14);
        tool.Rope(Colors.Plank, 0.013f, 0.012f, new(0, 0.05f, 0), new(0, 0.25f, 0), new(0, 0.45f, 0));
        if (pick)
        {
            tool.At(0, 0.43f, 0).Rope(Colors.Iron, 0.018f, 0.010f, new(-0.13f, -0.03f, 0), new(0, 0.02f, 0), new(0.13f, -0.03f, 0));
        }
        else
        {
            tool.At(0, 0, -0.01f).Plate([new(-0.045f, 0.12f), new(0.045f, 0.12f), new(0.04f, 0.03f), new(0, 0), new(-0.04f, 0.03f)], 0.014f,
                Colors.Iron, 0.004f);
        }
    }
}

/*
 * Draws the oversized wares that workshops carry as signs, each put together from simple solids on
 * a Kit. A caller hands over a kit already moved to the roof, shelf or yard where the sign stands,
 * and the methods build upwards from about y = 0 there, so nothing is returned. Size comes from
 * the radius and height arguments, or from a Size call made beforehand. Throughout, Turn counts
 * quarter turns, so 4 is a full circle, while Lean and Nod take degrees, and negative z is the
 * front.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What a house shows of its trade, larger than life and high enough to be seen over its neighbours.</summary>
internal static partial class Catalog
{
    private static readonly Paint Crust = new(0xD07A2E, 0.3f), Steel = new(0x8A93AC, 0.6f), Brass = new(0xE8943A, 0.6f);

    private static void GreatPretzel(Kit k)
    {
        var face = k.Turn(0.5f).Nod(12);
        foreach (int side in new[] { -1, 1 })
        {
            // One half of the loop; the other is its mirror image in x. Both halves cross the
            // middle at y = 0.38, and only the depth of side * 0.04 there lets one strand pass
            // before the other.
            Vector3[] way = [new(0, 0.06f, 0), new(0.25f, 0.13f, 0), new(0.39f, 0.36f, 0), new(0.31f, 0.58f, 0), new(0.13f, 0.58f, 0), new(0, 0.38f, side * 0.04f), new(-0.2f, 0.12f, -0.08f)];
            face.Rope(Crust, 0.085f, 0.048f, [.. way.Select(p => p with { X = p.X * side })]);
            // Salt goes on the four points of the outer bow, indices 1 to 4, and not on the
            // crossing strands.
            foreach (var p in way[1..5]) face.At(p.X * side, p.Y + 0.02f, -0.07f).Ball(0.018f, White, 4);
        }
    }

    /// <summary>A round cheese with a piece cut out towards the viewer.</summary>
    private static void GreatCheese(Kit k, float radius)
    {
        float height = radius * 0.8f;
        Paint rind = 0xFFB52E, inside = 0xFFE07A, hole = 0xD9961E;
        var wheel = k.Turn(0.95f);
        // Multiplying u by 0.76 leaves 0.24 of the circle open. The radius depends on v, so Round
        // is called anew at each point: the rind swells from 0.95 at the edges to 1.02 halfway up.
        wheel.Sheet((u, v) => Kit.Round(radius * (0.95f + 0.07f * MathF.Sin(v * MathF.PI)), radius * (0.95f + 0.07f * MathF.Sin(v * MathF.PI)), height)(u * 0.76f, v), 28, 6, rind);
        wheel.At(0, height, 0).Sheet((u, v) => Kit.Round(radius * 0.96f, 0, 0.01f)(u * 0.76f, v), 28, 2, inside.To(rind, 0.6f));
        // The two cut faces must stand where the rind ends: at 0 and at 0.76 * 4 = 3.04 quarter
        // turns. Change the 0.76 above and this number has to follow.
        foreach (float turn in new[] { 0, 3.04f })
        {
            var cut = wheel.Turn(turn);
            cut.At(0, 0, -radius * 0.48f).Box(0.02f, height, radius * 0.96f, inside, 0.005f);
            foreach (var (y, z, r) in new[] { (0.3f, 0.3f, 0.12f), (0.7f, 0.55f, 0.14f), (0.28f, 0.76f, 0.09f) }) cut.At(0, height * y, -radius * z).Ball(0.018f, radius * r, radius * r, hole, 6);
        }
        // The last hole lies at 0.3 + 4 * 0.6 = 2.7 quarter turns, short of the gap that begins at
        // 3.04.
        for (int i = 0; i < 5; i++) wheel.Turn(0.3f + i * 0.6f).At(0, height + 0.004f, -radius * (0.4f + i % 2 * 0.3f)).Ball(radius * 0.12f, 0.012f, radius * 0.12f, hole, 6);
    }

    private static void GreatCandle(Kit k, float height, float radius, Paint wax)
    {
        k.Turned(Gold, 0.01f, (radius * 0.8f, -0.03f), (radius * 1.7f, 0.04f), (radius * 1.7f, 0.07f), (0, 0.05f));
        k.Turned(wax, 0.02f, (radius, 0), (radius, height), (radius * 0.7f, height), (0, height - 0.04f));
        // The drip is drawn once and kept, as it sets both how long the run of wax is and how far
        // below the rim it sits.
        for (int i = 0; i < 8; i++) { float drip = k.Random(0.06f, 0.17f); k.Turn(i / 2f).At(0, height - drip * 0.8f, -radius * 0.95f).Ball(radius * 0.3f, drip, radius * 0.22f, wax.To(White, 0.3f), 6); }
        var flame = k.At(0, height, 0).Size(radius);
        // The sine closes the flame at both ends, and the factor falling from 1 to 0.4 moves its
        // belly below the middle.
        flame.Sheet((u, v) => { float r = 0.85f * MathF.Sin(v * MathF.PI) * (1 - 0.6f * v); return Kit.Round(r, r, 2.1f)(u, v); }, 14, 12, new Paint(0xFFB83A, 0, 1.3f), (_, v) => ((Paint)0xFFE060).To(0xFF6A1E, v));
    }

    private static void GreatYarn(Kit k, float radius, Paint wool)
    {
        var ball = k.At(0, radius, 0).Turn(0.5f);
        ball.Ball(radius * 0.93f, wool.To(DarkTimber, 0.3f), 12);
        // Two layers of thread cross at 100 degrees. The inner one has nine rings at 0.93 of the
        // radius; the outer one has five at full radius, so the inner shows at its sides.
        foreach (var (lean, wider) in new[] { (65f, 0.93f), (-35f, 1f) })
            for (int i = wider < 1 ? -4 : -2; i <= (wider < 1 ? 4 : 2); i++)
            {
                // Rings lie on a sphere: the sine gives the height and the cosine the width, so
                // the outermost inner ring, at 4 * 0.24 = 0.96 radians, is the smallest.
                var (y, r) = MathF.SinCos(i * 0.24f);
                ball.Lean(lean).At(0, y * radius * wider, 0).Turned(k.Vary(wool, 0.18f), 0.02f, (r * radius * wider - 0.03f, -radius * 0.12f), (r * radius * wider + 0.035f, 0), (r * radius * wider - 0.03f, radius * 0.12f));
            }
        foreach (float lean in new[] { 38f, -24f })
        {
            ball.Lean(lean).Turned(Cream, 0.005f, (0.024f, 0), (0.024f, radius * 1.9f));
            ball.Lean(lean).At(0, radius * 1.9f, 0).Ball(0.055f, Gold, 7);
        }
    }

    private static void GreatSpool(Kit k, float radius, float height, Paint thread)
    {
        foreach (float y in new[] { 0, height }) k.At(0, y, 0).Turned(Plank, 0.02f, (0, 0), (radius * 1.3f, 0), (radius * 1.3f, 0.08f), (radius * 0.25f, 0.09f), (radius * 0.2f, 0.02f), (0, 0.02f));
        // Each ring is 0.07 high but only 0.06 above the last, so that no gap shows between the
        // threads.
        for (float y = 0.1f; y < height; y += 0.06f) k.At(0, y, 0).Turned(k.Vary(thread, 0.14f), 0.015f, (radius - 0.03f, -0.035f), (radius, 0), (radius - 0.03f, 0.035f));
    }

    private static void GreatAnvil(Kit k, Paint metal)
    {
        var anvil = k.Turn(0.25f);
        anvil.Box(0.62f, 0.12f, 0.4f, metal, 0.04f);
        anvil.At(0, 0.1f, 0).Box(0.3f, 0.24f, 0.22f, metal, 0.05f);
        anvil.At(0.08f, 0.3f, 0).Box(0.72f, 0.2f, 0.34f, metal, 0.035f);
        // The horn starts at x = -0.24, just inside the body, which ends at 0.08 - 0.36 = -0.28,
        // and is tipped over until it lies almost flat.
        anvil.At(-0.24f, 0.39f, 0).Lean(84).Turned(metal, 0.02f, (0.115f, 0), (0.085f, 0.2f), (0, 0.44f));
    }

    private static void CooksHat(Kit k, float radius)
    {
        k.Turned(White, 0.02f, (radius * 1.04f, 0), (radius * 1.04f, radius * 0.5f), (radius * 0.95f, radius * 0.52f), (radius * 1.05f, radius * 1.4f));
        for (int i = 0; i < 8; i++) k.Turn(i / 2f).At(0, radius * 1.6f, -radius * 0.85f).Ball(radius * 0.58f, White);
        k.At(0, radius * 1.85f, 0).Ball(radius, radius * 0.6f, radius, White);
    }

    private static void GreatTankard(Kit k, float radius, float height)
    {
        k.Vat(radius, height, Plank, Gold);
        // Both ends of the handle start at 0.9 of the radius, inside the staves, so no gap opens
        // at the wall.
        k.Turn(0.5f).Rope(Gold, 0.055f, 0.055f, new(radius * 0.9f, height * 0.8f, 0), new(radius * 1.6f, height * 0.75f, 0), new(radius * 1.6f, height * 0.3f, 0), new(radius * 0.9f, height * 0.2f, 0));
        k.At(0, height, 0).Cloud(radius * 2, radius * 2, Cream);
        k.Turn(0.3f).At(0, height - 0.08f, -radius * 0.92f).Ball(0.08f, 0.17f, 0.06f, Cream, 7);
    }
}

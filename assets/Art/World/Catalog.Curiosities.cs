/*
 * Builds oversized everyday things, such as a pile of pillows, a teapot or a stack of books, out
 * of simple shapes. A builder is handed a Kit, derives moved, turned, tipped or scaled frames from
 * it, and calls a shape on the resulting frame, so the order within a chain matters. The front
 * faces minus z, y points up, Turn counts in quarter turns, and Nod and Lean take degrees. Pillow
 * and Scallop are helpers shared between or within the landmarks. Positions are literals fitted to
 * one another, so what rests on a piece has to be moved along with it.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Landmarks that are everyday things, piled up until they look over the trees.</summary>
internal static partial class Catalog
{
    /// <summary>It lies around its middle, striped, with a tassel at each corner.</summary>
    private static void Pillow(Kit k, float width, float depth, Paint cloth, Paint stripes)
    {
        // Maps u and v from 0..1 to the upper half of the pillow for side 1 and the lower half for
        // side -1. Both have height 0 along the rim, so they meet there.
        Vector3 Point(float u, float v, int side)
        {
            var (x, z) = (-MathF.Cos(u * MathF.PI), -MathF.Cos(v * MathF.PI));
            // The product is 1 in the middle and 0 on the rim, and the small exponent keeps the
            // pillow full until close to the edge. Max catches rounding below 0, since Pow of a
            // negative number with a fractional exponent gives NaN.
            float plump = MathF.Pow(MathF.Max(0, (1 - x * x) * (1 - z * z)), 0.36f);
            return new(x * width / 2 * (0.9f + 0.1f * z * z), side * plump * depth * 0.21f, z * depth / 2 * (0.9f + 0.1f * x * x));
        }
        foreach (int side in new[] { -1, 1 })
        {
            // Mirroring y would turn the lower half inside out, so u runs backwards there. The
            // stripe index grows evenly with x from 0 to 9, which makes nine equal stripes; u =
            // 0.5 gives 4.5, cut to 4, so the middle one is plain cloth.
            k.Sheet((u, v) => Point(side > 0 ? u : 1 - u, v, side), 90, 20, cloth, (u, _) => (int)((1 - MathF.Cos(u * MathF.PI)) * 4.5f) % 2 == 0 ? cloth : stripes);
            foreach (int end in new[] { -1, 1 }) k.At(side * width * 0.51f, -0.04f, end * depth * 0.51f).Ball(0.06f, 0.085f, 0.06f, Gold, 7);
        }
    }

    private static void Pillows(Kit k)
    {
        (Paint Cloth, Paint Stripes)[] covers = [(0x7A4FC8, Lilac), (Coral, Cream), (0x2F8FD8, White), (0xFFB82E, 0xFFE9A0), (0xF0508C, 0xFFD0E0), (Teal, Cream)];
        // The gaps shrink along with the pillows: centres lie at 0.26, 0.716, 1.144 and so on up
        // to 2.26. The first two measure 0.357 and 0.323 from centre to top, more than the 0.456
        // between them together, so they sink into each other. Odd ones lie roughly a quarter turn
        // across.
        for (int i = 0; i < covers.Length; i++)
            Pillow(k.At(-0.08f + i % 2 * 0.1f, 0.26f + i * (0.47f - i * 0.014f), 0.12f).Turn(i % 2 == 0 ? 0.04f * i : 1 - 0.07f * i).Lean(i % 2 * 6 - 3), 2.05f - i * 0.19f, 1.7f - i * 0.16f, covers[i].Cloth, covers[i].Stripes);
        Nightcap(k.At(0, 2.47f, 0.12f).Turn(0.5f).Size(0.95f, 1.4f, 1.1f), Purple);
        k.At(0.35f, 0, -1.08f).Nod(17).Size(1.5f).Ladder(1.35f);
        GreatCandle(k.At(1.05f, 0.03f, -0.85f), 0.42f, 0.1f, Cream);
        k.At(-0.75f, 0.02f, -1.05f).Turn(0.3f).Book(0.26f);
    }

    /// <summary>A ribbed fan that stands on its hinge, hollow towards the viewer.</summary>
    private static void Scallop(Kit k) => k.Sheet((u, v) =>
    {
        var (sin, cos) = MathF.SinCos((u - 0.5f) * 2.3f);
        // The absolute sine makes nine ribs. The 0.03 keeps the hinge from shrinking to a point at
        // v = 0, and the cosine lets the middle reach about 1.07 while the outer edges stop near
        // 0.79.
        float rib = MathF.Abs(MathF.Sin(u * 9 * MathF.PI)), r = (0.03f + v) * (0.62f + 0.36f * cos + 0.06f * rib);
        // Plus z leads away from the viewer, so the middle is set back into a bowl that grows
        // shallower to the sides. In the colouring, the eighth power peaks in the grooves between
        // the ribs and darkens them towards the rim.
        return new(sin * r, cos * r, (0.2f * MathF.Sin(v * 2.7f) + 0.05f * rib * v) * cos);
    }, 108, 20, Pink with { Gloss = 0.5f }, (u, v) => Cream.To(0xFF5C8E, Math.Min(1, v * v + 0.15f)).To(0xB8306A, 0.5f * v * MathF.Pow(MathF.Cos(u * 9 * MathF.PI), 8)));

    private static void ShellStairs(Kit k)
    {
        Paint wall = 0xD9825A, tread = 0xFFF0D0;
        // Seven steps rise by 0.17 each. The terrace top at 1.28 + 0.08 = 1.36 is eight times
        // 0.17, so the climb continues evenly onto it.
        for (int i = 0; i < 7; i++)
        {
            var step = k.At(0, 0, -1.1f + i * 0.2f);
            float height = 0.17f + i * 0.17f;
            foreach (int side in new[] { -1, 1 }) step.At(side * 0.6f, 0, 0).Masonry(0.2f, height + 0.14f, 0.21f, wall, 0.17f);
            // Steps 0, 3 and 6 carry shells. Walls and shells come before the skip below, so the
            // step without a tread still has both.
            if (i % 3 == 0) foreach (int side in new[] { -1, 1 }) step.At(side * 0.6f, height + 0.14f, 0).Turn(0.3f).Shell(0.3f, i % 2 == 0 ? Straw : Coral);
            if (i == 3) continue; // It went for a swim.
            for (int n = 0; n < 5; n++) step.At((n - 2) * 0.2f, 0, 0).Box(0.195f, height - 0.04f, 0.2f, k.Vary((i + n) % 2 == 0 ? Teal : 0x2A7FC0), 0.015f);
            step.At(0, height - 0.04f, -0.01f).Box(1.02f, 0.045f, 0.22f, k.Vary(tread), 0.015f);
        }
        var terrace = k.At(0, 0, 0.62f);
        terrace.Masonry(1.6f, 1.28f, 0.85f, wall, 0.2f);
        terrace.At(0, 1.28f, 0).Box(1.72f, 0.08f, 0.97f, tread, 0.025f);
        terrace.Turn(1).At(0, 0.5f, -0.82f).RoundWindow(0.2f, Cream);
        // Two fans with their hinges close together make one open shell: this one stands, the next
        // is nodded 84 degrees forward, and the ball lies between them.
        Scallop(terrace.At(0, 1.4f, 0.2f).Turn(0.3f).Nod(12).Size(1.45f));
        Scallop(terrace.At(0, 1.5f, 0.2f).Turn(0.3f).Nod(-84).Size(0.85f, 0.85f, 0.6f));
        terrace.At(0.17f, 1.68f, -0.16f).Ball(0.25f, new Paint(0xFFF6FA, 1), 16);
        foreach (var (x, z, paint) in new[] { (1.0f, -0.15f, Coral), (0.95f, -0.7f, Purple), (-0.95f, -0.75f, Pink) })
            for (int i = 0; i < 7; i++) k.At(x, 0, z).Turn(i * 0.57f).Rope(k.Vary(paint), 0.055f, 0.035f, new(0, 0, 0), new(0, 0.2f, -0.03f * i), new(0, k.Random(0.35f, 0.7f), -0.04f * i));
        Starfish(k.At(1.05f, 0.03f, -1.15f).Size(2.6f));
    }

    /// <summary>Even in bed it bears fruit.</summary>
    private static void RestingTree(Kit k)
    {
        k.At(0, 0.14f, 0).Box(1.45f, 0.24f, 2.05f, Timber, 0.05f);
        k.At(0, 0.34f, 0).Box(1.36f, 0.2f, 1.95f, White, 0.09f);
        k.At(0, 0.14f, 1.08f).Plate([new(-0.72f, 0), new(0.72f, 0), new(0.72f, 1.15f), new(0.4f, 1.4f), new(-0.4f, 1.4f), new(-0.72f, 1.15f)], 0.1f, Plank, 0.04f);
        foreach (var (x, z, height) in new[] { (-0.74f, -1.02f, 0.72f), (0.74f, -1.02f, 0.72f), (-0.74f, 1.02f, 1.45f), (0.74f, 1.02f, 1.45f) })
        {
            k.At(x, 0, z).Box(0.14f, height, 0.14f, k.Vary(Timber), 0.04f);
            k.At(x, height + 0.07f, z).Ball(0.11f, Gold);
        }
        Pillow(k.At(0, 0.92f, 0.72f).Nod(-55), 1.6f, 1.0f, White, Lilac);
        // The hump is highest along the middle and grows towards the pillow, from 0.12 at v = 0 to
        // 0.3 at v = 1. The twentieth power stays near 0 until the long edges and then drops them
        // by 0.4, so the quilt hangs over the mattress. In the pattern, 5.99 keeps u = 1 in the
        // sixth column, and the white strip starts about where the fifth row ends.
        k.At(0, 0.34f, -0.3f).Sheet((u, v) => new((u - 0.5f) * 1.56f, 0.25f + 0.3f * MathF.Sin(u * MathF.PI) * MathF.Sin(u * MathF.PI) * (0.4f + 0.6f * v) - 0.4f * MathF.Pow(MathF.Abs(u * 2 - 1), 20), (v - 0.5f) * 1.15f), 60, 50, Red,
            (u, v) => v > 0.86f ? White : ((int)(u * 5.99f) + (int)(v * 5.8f)) % 2 == 0 ? Red : Cream);
        foreach (float x in new[] { -0.2f, 0.2f })
            for (int i = -1; i <= 1; i++) k.At(x, 0.56f, -0.8f).Rope(Timber, 0.09f, 0.035f, new(0, 0, 0), new(i * 0.04f, 0.04f, -0.2f), new(i * 0.11f, 0.3f, -0.3f));
        var tree = k.At(0, 0.42f, -0.05f).Nod(20);
        tree.RoundTree(1.5f, Leaf, Red);
        Nightcap(tree.At(0, 2.2f, 0).Nod(-18).Turn(0.5f).Size(1.05f, 1.3f, 1.25f), Sky);
        k.At(1.08f, 0, -0.45f).Basket(0.2f, Red);
    }

    private static void Teapot(Kit k)
    {
        Paint china = new(0xF6F2EA, 0.5f), blue = new(0x3F76C8, 0.4f);
        var front = k.Turn(0.5f);
        void Cup(Kit at, Paint band)
        {
            at.Turned(china, 0.02f, (0.3f, 0), (0.66f, 0.07f), (0.64f, 0.1f), (0, 0.05f));
            at.Turned(band with { Gloss = 0.4f }, 0.04f, (0.24f, 0.05f), (0.42f, 0.2f), (0.5f, 0.5f), (0.46f, 0.5f), (0.43f, 0.4f));
            at.Turned(Gold, 0.01f, (0.5f, 0.47f), (0.515f, 0.51f), (0.45f, 0.51f));
            // The inner wall of the cup stops at a height of 0.4, so this disc also closes the
            // hollow, which has no floor of its own.
            at.Turned(new Paint(0x6FD0A8, 0.8f), 0, (0.45f, 0.43f), (0, 0.431f));
            at.Rope(china, 0.045f, 0.045f, new(0.46f, 0.42f, 0), new(0.68f, 0.42f, 0), new(0.66f, 0.22f, 0), new(0.4f, 0.18f, 0));
        }
        front.At(-0.45f, 0, 0.35f).Boulder(0.8f, 0.4f, 0.75f);
        // The stack is fitted by numbers: this rim reaches 0.3 + 0.51 * 1.1 = 0.861, the next cup
        // runs from 0.85 to 1.36, and the pot stands at 1.38.
        Cup(front.At(-0.45f, 0.3f, 0.35f).Turn(2.3f).Size(1.1f), Coral);
        Cup(front.At(-0.42f, 0.85f, 0.35f).Turn(1.8f).Lean(4), Straw);
        Cup(front.At(0.82f, 0, -0.2f).Turn(3.8f), blue);
        var pot = front.At(-0.52f, 1.38f, 0.35f).Turn(3.76f).Lean(-14).Size(1.35f);
        pot.Sheet((u, v) => { float r = 0.25f + 0.28f * MathF.Sin(v * MathF.PI); return Kit.Round(r, r, 0.74f)(u, 0.5f - 0.5f * MathF.Cos(v * MathF.PI) * (0.8f + 0.2f * MathF.Abs(2 * v - 1))); }, 40, 24, china);
        for (int i = 0; i < 9; i++) pot.Turn(i * 4f / 9).At(0, 0.37f + (i % 2 - 0.5f) * 0.14f, -0.505f).Ball(0.09f, 0.09f, 0.025f, blue, 7);
        pot.At(0, 0.72f, 0).Turned(blue, 0.02f, (0.28f, 0), (0.29f, 0.03f), (0.14f, 0.13f), (0, 0.15f));
        pot.At(0, 0.9f, 0).Ball(0.07f, Gold, 8);
        pot.Rope(china, 0.13f, 0.06f, new(0.42f, 0.24f, 0), new(0.6f, 0.34f, 0), new(0.68f, 0.52f, 0), new(0.8f, 0.6f, 0));
        pot.Rope(blue, 0.05f, 0.05f, new(-0.38f, 0.58f, 0), new(-0.68f, 0.62f, 0), new(-0.74f, 0.36f, 0), new(-0.44f, 0.2f, 0));
        // The stream is drawn in the frame of the group, not of the pot. It starts where the spout
        // tip (0.8, 0.6, 0) lands after scaling, tipping and turning, about (0.64, 1.9, -0.11),
        // and ends on the tea of the lowest cup. If the pot moves, these points must follow.
        front.Rope(new Paint(0x9FE8CC, 0.6f, 0.9f), 0.05f, 0.06f, new(0.66f, 1.9f, -0.11f), new(0.78f, 1.75f, -0.17f), new(0.82f, 1.2f, -0.2f), new(0.82f, 0.44f, -0.2f));
        front.At(0.82f, 0.44f, -0.2f).Moves("ripple-ring");
        foreach (var (x, z) in new[] { (-0.9f, -0.4f), (-0.35f, -0.65f), (0.05f, -0.9f) }) front.At(x, 0, z).Bush(0.7f, 0x5FC07A, White);
    }

    /// <summary>A drawer for each harvest, and the highest authority on top.</summary>
    private static void PotatoArchive(Kit k)
    {
        Paint peel = 0xD9A860;
        var chest = k.At(-0.2f, 0, 0.45f);
        chest.Box(1.4f, 1.75f, 0.95f, 0x3F8F8A, 0.04f);
        chest.At(0, 1.75f, 0).Box(1.56f, 0.1f, 1.1f, Timber, 0.03f);
        for (int i = 0; i < 12; i++)
        {
            bool open = i is 0 or 5 or 7;
            // The chest front is at -0.475. A closed drawer stands out by 0.045, and an open one
            // comes 0.31 further but still reaches back inside.
            var drawer = chest.At((i % 3 - 1) * 0.44f, 0.1f + i / 3 * 0.41f, open ? -0.62f : -0.31f);
            drawer.Box(0.39f, 0.34f, 0.42f, k.Vary(Plank));
            drawer.At(0, 0.18f, -0.21f).Box(0.2f, 0.1f, 0.02f, Cream, 0.006f);
            drawer.At(0, 0.1f, -0.23f).Ball(0.035f, Gold, 6);
            // Testing open in the loop condition leaves shut drawers empty. The drawer is a solid
            // box, so the four potatoes lie partly sunk in its top and make it look full.
            for (int n = 0; open && n < 4; n++) drawer.At(n % 2 * 0.17f - 0.085f, 0.36f, n / 2 * 0.17f - 0.1f).Ball(0.1f, 0.08f, 0.085f, k.Vary(peel, 0.14f), 8);
        }
        chest.Turn(1).At(0, 0, -0.92f).Nod(7).Size(1.5f).Ladder(1.2f);
        var keeper = chest.At(0, 2.24f, 0).Turn(0.5f).Lean(8).Nod(16);
        keeper.Ball(0.62f, 0.44f, 0.44f, peel, 16);
        // Turn and Nod swing a point 0.43 before the centre over a ball, and the sideways scale of
        // 1.4 stretches that ball to the potato's 0.62 by 0.44. The turns run from -0.76 to 0.76,
        // which keeps the specks on the front.
        for (int i = 0; i < 9; i++) keeper.Size(1.4f, 1, 1).Turn(i * 0.19f - 0.76f).Nod(i % 2 == 0 ? -18 : 48).At(0, 0, -0.43f).Ball(0.022f, 0.026f, 0.016f, Timber, 5);
        foreach (int side in new[] { -1, 1 })
        {
            var eye = keeper.At(side * 0.17f, 0.12f, -0.42f).Nod(-72);
            eye.Turned(DarkTimber, 0.01f, (0.15f, 0), (0.15f, 0.03f), (0.12f, 0.03f));
            eye.Ball(0.125f, 0.025f, 0.125f, White, 8);
            eye.At(0, 0.025f, 0).Ball(0.045f, DarkTimber, 6);
        }
        keeper.Rope(DarkTimber, 0.018f, 0.018f, new(-0.14f, -0.06f, -0.43f), new(0, -0.11f, -0.43f), new(0.14f, -0.06f, -0.43f));
        keeper.At(0.1f, 0.5f, 0).Foliage(0.2f, 0.15f, 0.2f, Leaf, 0.06f);
        k.At(0.15f, 0, -0.8f).Trough(1.5f, 0.5f, 0.12f, Soil);
        for (int i = 0; i < 5; i++) k.At(-0.42f + i * 0.28f, 0.08f, -0.8f).Bush(0.42f, Leaf, White);
        k.At(-0.95f, 0, -0.6f).Size(1.9f).Turned(Red, 0.01f, (0.11f, 0), (0.11f, 0.05f), (0.035f, 0.08f), (0.03f, 0.2f), (0.055f, 0.25f), (0, 0.29f));
    }

    private static void ReedLibrary(Kit k)
    {
        Puddle(k, 0.8f, 0.75f);
        for (int i = 0; i < 36; i++) { float a = 1.9f + k.Random(0, 3.2f); k.At(MathF.Sin(a) * k.Random(0.62f, 0.82f), 0, -MathF.Cos(a) * k.Random(0.6f, 0.8f)).Size(1.5f).Reed(k.Random(0.4f, 0.85f)); }
        Paint[] covers = [Red, Blue, Ochre, Purple, Teal, Coral, Sky];
        for (int i = 0; i < covers.Length; i++)
        {
            // Books get 5 percent smaller in width and depth but keep their thickness of 0.2,
            // because that is also the pitch of the pile. Seven of them end at 1.42, where the
            // poet sits.
            var book = k.At(-0.22f + i % 2 * 0.05f, 0.02f + i * 0.2f, 0.25f).Turn(i % 2 + k.Random(-0.2f, 0.2f)).Size(1 - i * 0.05f, 1, 1 - i * 0.05f);
            book.At(0, 0.02f, 0).Box(0.76f, 0.15f, 0.62f, Cream, 0.01f);
            foreach (float y in new[] { 0, 0.16f }) book.At(0, y, 0).Box(0.82f, 0.04f, 0.68f, covers[i], 0.012f);
            book.At(0, 0, -0.32f).Box(0.82f, 0.2f, 0.07f, covers[i], 0.03f);
            foreach (float x in new[] { -0.26f, 0.26f }) book.At(x, 0.01f, -0.335f).Box(0.05f, 0.18f, 0.06f, Gold, 0.02f);
        }
        var poet = k.At(-0.24f, 1.42f, 0.27f).Turn(0.5f);
        poet.Size(4.4f).Frog();
        poet.At(0, 0.1f, -0.34f).Nod(-25).Book(0.22f);
        foreach (var (x, z, turn) in new[] { (-0.4f, -0.42f, 0.4f), (0.5f, 0.1f, 0.7f), (0.22f, -0.4f, 0.2f) })
        {
            k.At(x, 0.03f, z).Size(1.7f).LilyPad(false);
            k.At(x, 0.045f, z + 0.03f).Turn(turn).Size(1.7f).Frog();
            k.At(x, 0.05f, z - 0.13f).Turn(turn).Book(0.1f);
        }
    }

    /// <summary>It has never come down.</summary>
    private static void OldKite(Kit k)
    {
        k.PineTree(1.6f);
        // From the spool the string climbs through sixteen points, one radian apart, while its
        // radius shrinks from 0.76 to 0.07 with the tree. The last lies at 2.275, just under the
        // kite.
        k.Rope(Cream, 0.014f, 0.014f, [new(0.42f, 0.2f, -0.42f), .. Enumerable.Range(0, 16).Select(i => new Vector3(MathF.Sin(1 + i) * (0.76f - i * 0.046f), 0.55f + i * 0.115f, -MathF.Cos(1 + i) * (0.76f - i * 0.046f)))]);
        k.At(0, 2.3f, 0).Moves("kite-old");
        // Turned works about the upright axis, so the spool is leaned onto its side. Its centre is
        // one flange radius, 0.13, above the ground.
        k.At(0.42f, 0.13f, -0.42f).Lean(90).Turned(Plank, 0.01f, (0, -0.12f), (0.13f, -0.12f), (0.13f, -0.09f), (0.08f, -0.09f), (0.08f, 0.09f), (0.13f, 0.09f), (0.13f, 0.12f), (0, 0.12f));
    }

    private static void WashingGreen(Kit k)
    {
        var front = k.Turn(0.42f);
        front.At(0, 1.3f, 0.2f).Washing(2.6f, 1.05f, Coral, White, Sky, Straw, Pink);
        foreach (int side in new[] { -1, 1 })
        {
            front.At(side * 1.3f, 0, 0.2f).Box(0.1f, 2.45f, 0.1f, k.Vary(Timber), 0.025f);
            front.At(side * 1.3f, 0, 0.1f).Bush(0.7f, Leaf, White, Sky);
        }
        front.At(1.3f, 2.45f, 0.2f).Flag(Red, 0.4f, 0.4f);
        front.At(-1.3f, 2.45f, 0.2f).Size(0.8f).Bird(Sky);
        front.Rope(Cream, 0.01f, 0.01f, new(-1.3f, 1.42f, 0.15f), new(0, 1.34f, 0.15f), new(1.3f, 1.42f, 0.15f));
        // Long johns, a shirt, and socks of which no two belong together.
        foreach (int side in new[] { -1, 1 })
        {
            // side mirrors the outline: the halves share the edge from 0 down to -0.3 and part
            // below it into two legs.
            front.At(-0.72f, 1.38f, 0.14f).Plate([new(0, 0), new(side * 0.22f, 0), new(side * 0.3f, -0.9f), new(side * 0.12f, -0.9f), new(0, -0.3f)], 0.04f, Red);
            front.At(0.1f, 1.35f, 0.14f).Plate([new(side * 0.15f, 0), new(side * 0.42f, -0.16f), new(side * 0.34f, -0.32f), new(side * 0.15f, -0.22f)], 0.04f, White);
            var sock = front.At(0.8f + side * 0.16f, 1.36f, 0.12f);
            sock.Rope(side < 0 ? Purple : Teal, 0.07f, 0.07f, new(0, -0.06f, 0), new(0, -0.3f, 0), new(0.01f, -0.46f, 0), new(0.14f, -0.52f, 0));
        }
        for (int i = 0; i < 6; i++) front.At(0.1f, 1.25f - i * 0.1f, 0.11f).Box(0.44f, 0.1f, 0.05f, i % 2 == 0 ? White : Blue, 0.01f);
        var tub = front.At(0.3f, 0, -0.65f);
        tub.Vat(0.36f, 0.3f, Plank, Sky);
        // The foam winds outwards. A step turns on by 1.53 quarter turns and lies 0.02 further out
        // and slightly lower, so the heap is highest in the middle.
        for (int i = 0; i < 14; i++) tub.Turn(i * 1.53f).At(0, 0.42f - i * 0.008f, -i * 0.02f).Ball(k.Random(0.07f, 0.12f), White, 7);
        front.At(-0.5f, 0, -0.55f).Basket(0.22f, White, 0.55f);
    }
}

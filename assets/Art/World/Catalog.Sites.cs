/*
 * Registers and draws two passing states of a plot: building sites in seven footprints and the
 * heap that lies before a broken building in two sizes. AddSites puts the drawing methods behind
 * sprite names made from the size, such as site_2x1 or broken_3x3, so the names and the sizes
 * drawn cannot drift apart. Site works from half extents and picks one of two layouts by depth,
 * then sets poles and rails round either. Breakdown measures from the front edge only.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What is being built and what has to be mended.</summary>
internal static partial class Catalog
{
    private static void AddSites()
    {
        // The lambdas run later, and each keeps the width and depth of its own pass through the
        // loop.
        foreach (var (width, depth) in new[] { (1, 1), (2, 1), (2, 2), (3, 1), (3, 3), (4, 2), (4, 4) }) Add($"site_{width}x{depth}", k => Site(k, width, depth));
        foreach (int size in new[] { 2, 3 }) Sprites.Add($"broken_{size}x{size}", new(k => Breakdown(k, size)));
    }

    /// <summary>A building site: half a wall, scaffolding and material.</summary>
    private static void Site(Kit k, float width, float depth)
    {
        // Half extents are drawn in by 0.28, so a plot 4 wide reaches 1.72 to each side. Height
        // goes by the narrow side first: 3x1 gets 0.62, 2x2 gets 1.25, and 4x2 gets 1.6.
        float x = width / 2 - 0.28f, z = depth / 2 - 0.28f, high = MathF.Min(width, depth) < 2 ? 0.62f : width < 4 ? 1.25f : 1.6f;
        k.Yard(width * 0.96f, depth * 0.96f, Soil.To(Straw, 0.42f));
        if (depth == 1)
        {
            // One piece fewer than four to a tile keeps the row centred: width 1 gives -0.2, 0 and
            // 0.2. The heights repeat as 0.14, 0.21 and 0.28, so the wall looks unfinished.
            for (int i = 0; i < width * 4 - 1; i++) k.At((i - width * 2 + 1) * 0.2f, 0.02f, 0.1f).Masonry(0.2f, 0.14f + i % 3 * 0.07f, 0.2f, Stone, 0.11f, 1);
            k.At(-x * 0.6f, 0.02f, -0.26f).Boards(3, 0.34f, 0.16f);
            k.At(x * 0.8f, 0.02f, -0.2f).Bucket(Stone, 0.05f);
            k.At(x * 0.3f, 0.02f, -0.28f).Shovel();
        }
        else
        {
            // The walls step down from the back, at half the height, over the left side to the
            // right, which is lowest.
            k.At(0, 0.02f, z * 0.8f).Masonry(x * 1.7f, high * 0.5f, 0.14f, Stone, 0.17f, 1);
            k.At(-x * 0.8f, 0.02f, 0).Turn(1).Masonry(z * 1.7f, high * 0.34f, 0.14f, Stone, 0.17f, 1);
            k.At(x * 0.8f, 0.02f, 0.15f).Turn(1).Masonry(z * 1.2f, high * 0.2f, 0.14f, Stone, 0.17f, 1);
            k.At(0.05f, 0.02f, 0.05f).Sack(0.2f);
            k.At(0.25f, 0.02f, 0.12f).Sack(0.17f);
            k.At(-0.18f, 0.02f, -z * 0.92f).Turn(1).Boards(4, 0.24f, 0.5f, 0xE07A50);
            k.At(0.42f, 0.02f, -z * 0.8f).Turn(1).Logs(2, 0.055f, 0.6f);
            k.At(-x, 0.02f, -z * 0.8f).Barrel(0.12f, 0.26f, Water);
            // Three planks side by side make a walkway on the right and one at the back. At 0.59
            // of the height they lie just above the lower rails, set at 0.54 further down.
            for (int i = 0; i < 3; i++)
            {
                k.At(x * (0.72f - i * 0.14f), high * 0.59f, 0).Box(0.14f * x, 0.03f, z * 2.1f, k.Vary(Plank, 0.18f), 0.01f);
                k.At(0, high * 0.59f, z * (0.72f - i * 0.14f)).Box(x * 2, 0.03f, 0.14f * z, k.Vary(Plank, 0.18f), 0.01f);
            }
            k.At(x * 0.95f, 0.02f, -z * 0.45f).Turn(1).Nod(18).Ladder(high * 0.7f);
        }
        int columns = (int)width, rows = (int)depth;
        // Indices run over the tile corners and are mapped to -1 to 1 across the plot. A 3x3 site
        // gets ten poles: four on each side and two more between them at the back. One tile deep,
        // just the four corners are set.
        for (int i = 0; i <= columns; i++)
            for (int j = 0; j <= rows; j++)
                // Open to the front, so that everybody can see how far it has got.
                if (i == 0 || i == columns || j == rows)
                    if (depth > 1 || i is 0 || i == columns) k.At((2f * i / columns - 1) * x * 0.95f, 0, (2f * j / rows - 1) * z * 0.95f).Box(0.065f, high, 0.065f, k.Vary(Plank));
        // Shallow sites have a single rail at the back and leave the loop before the side rails;
        // deeper ones get two heights on three sides.
        foreach (float y in depth == 1 ? new[] { high * 0.9f } : [high * 0.54f, high * 0.94f])
        {
            k.At(0, y, z * 0.95f).Box(x * 2.05f, 0.055f, 0.055f, k.Vary(Plank));
            if (depth == 1) break;
            foreach (int side in new[] { -1, 1 }) k.At(side * x * 0.95f, y, 0).Box(0.055f, 0.055f, z * 2.05f, k.Vary(Plank));
        }
        if (width == 4) k.At(-0.3f, 0.02f, 0.6f).Turn(0.9f).Crane(1.7f, 1);
        k.At(x * 0.95f, high, z * 0.95f).Flag(Straw);
    }

    /// <summary>Something has given way: lies before a building of any kind until it is mended.</summary>
    private static void Breakdown(Kit k, int size)
    {
        // Size 2 gives -0.84 and size 3 gives -1.34, just inside the front edge.
        float front = -size / 2f + 0.16f;
        // Stone is listed twice to make it likelier than the brick colour.
        for (int i = 0; i < size * 5; i++) k.At(k.Random(-0.42f, 0.3f) * size, 0, front + k.Random(-0.04f, 0.16f)).Turn(k.Random(0, 4)).Box(k.Random(0.07f, 0.16f), k.Random(0.04f, 0.09f), k.Random(0.06f, 0.12f), k.Vary(k.Pick(Stone, Stone, Orange.To(Soil, 0.3f)), 0.2f), 0.02f);
        for (int i = 0; i < size * 2; i++) k.At(k.Random(-0.38f, 0.25f) * size, 0.05f, front + k.Random(0, 0.12f)).Turn(k.Random(0, 4)).Lean(k.Random(-9, 9)).Box(0.42f, 0.035f, 0.075f, k.Vary(Timber, 0.2f));
        var trestle = k.At(-0.02f * size, 0, front - 0.04f);
        // Legs start 16 * 0.005 = 0.08 from the middle and, being 0.3 long at 16 degrees, come in
        // by about 0.08, so each pair meets at the top.
        foreach (float x in new[] { -0.24f, 0.24f }) foreach (float lean in new[] { -16f, 16f }) trestle.At(x, 0, lean * 0.005f).Nod(-lean).Box(0.04f, 0.3f, 0.04f, Timber, 0.01f);
        for (int i = 0; i < 6; i++) trestle.At((i - 2.5f) * 0.105f, 0.22f, -0.035f).Box(0.106f, 0.1f, 0.03f, i % 2 == 0 ? Red : Cream, 0.004f);
        var chest = k.At(0.3f * size, 0, front - 0.02f);
        chest.Box(0.26f, 0.13f, 0.15f, Red, 0.02f);
        chest.At(0, 0.2f, 0).Box(0.18f, 0.02f, 0.02f, Iron, 0.006f);
        foreach (float x in new[] { -0.08f, 0.08f }) chest.At(x, 0.12f, 0).Box(0.02f, 0.09f, 0.02f, Iron, 0.006f);
        k.At(0.3f * size - 0.22f, 0.02f, front - 0.05f).Nod(70).Shovel(true);
    }
}

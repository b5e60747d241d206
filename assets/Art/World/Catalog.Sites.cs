using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What is being built and what has to be mended.</summary>
internal static partial class Catalog
{
    private static void AddSites()
    {
        Add("site_2x2", k => Site(k, 2));
        Sprites.Add("cottage-broken", new(k => Broken(k.Worn(0.85f))));
    }

    /// <summary>A building site: half a wall, scaffolding and material.</summary>
    private static void Site(Kit k, float size)
    {
        float half = size / 2 - 0.28f;
        k.Box(half * 2 + 0.2f, 0.04f, half * 2 + 0.2f, Soil.To(Straw, 0.35f), 0.015f);
        k.At(0, 0.04f, half * 0.8f).Masonry(half * 1.7f, 0.62f, 0.14f, Stone, 0.15f, 1);
        k.At(-half * 0.8f, 0.04f, 0).Turn(1).Masonry(half * 1.7f, 0.42f, 0.14f, Stone, 0.15f, 1);
        k.At(half * 0.8f, 0.04f, 0.15f).Turn(1).Masonry(half * 1.2f, 0.26f, 0.14f, Stone, 0.15f, 1);
        for (int i = 0; i < 9; i++)
        {
            float x = (i % 3 - 1) * half * 0.95f, z = (i / 3 - 1) * half * 0.95f;
            if (i is 4 or 1) continue;
            k.At(x, 0, z).Box(0.065f, 1.25f, 0.065f, k.Vary(Plank));
        }
        foreach (float y in new[] { 0.68f, 1.18f })
        {
            k.At(0, y, half * 0.95f).Box(half * 2.1f, 0.055f, 0.055f, k.Vary(Plank));
            k.At(-half * 0.95f, y, 0).Box(0.055f, 0.055f, half * 2.1f, k.Vary(Plank));
            k.At(half * 0.95f, y, 0).Box(0.055f, 0.055f, half * 2.1f, k.Vary(Plank));
        }
        for (int i = 0; i < 3; i++)
        {
            k.At(half * (0.72f - i * 0.14f), 0.735f, 0).Box(0.09f, 0.03f, half * 2.1f, k.Vary(Plank, 0.18f), 0.01f);
            k.At(0, 0.735f, half * (0.72f - i * 0.14f)).Box(half * 2, 0.03f, 0.09f, k.Vary(Plank, 0.18f), 0.01f);
        }
        k.At(half * 0.95f, 0.1f, -half * 0.45f).Turn(1).Lean(-38).Box(0.05f, 0.8f, 0.04f, k.Vary(Plank));
        for (int i = 0; i < 11; i++) k.At(-0.30f + i % 4 * 0.115f + i / 4 * 0.05f, 0.04f + i / 4 * 0.07f, -half * 0.95f).Box(0.105f, 0.065f, 0.17f, k.Vary(0xE07A50, 0.15f), 0.012f);
        for (int i = 0; i < 3; i++) k.At(0.34f + i * 0.1f, 0.1f, -half * 0.75f).Log(0.05f, 0.7f);
        k.At(-half, 0, -half * 0.8f).Barrel(0.12f, 0.26f, Water);
        k.At(0.05f, 0.04f, 0.05f).Sack(0.2f);
        k.At(0.25f, 0.04f, 0.12f).Sack(0.17f);
        k.At(half * 0.95f, 1.25f, half * 0.95f).Flag(Straw);
    }

    private static void Broken(Kit k)
    {
        Cottage(k, 1);
        for (int i = 0; i < 9; i++) k.At(k.Random(-0.9f, 0.9f), 0, -0.85f + k.Random(-0.1f, 0.12f)).Rock(k.Random(0.04f, 0.09f));
        for (int i = 0; i < 8; i++) k.At(0.84f + k.Random(0, 0.1f), 0.03f * (i % 3), -0.6f + i % 4 * 0.09f + i / 4 * 0.8f).Turn(k.Random(0.7f, 1.3f)).Box(0.34f, 0.035f, 0.07f, k.Vary(Timber, 0.2f));
        foreach (float lean in new[] { -24f, 20f }) k.At(0, 0.24f, -0.73f).Lean(lean).Box(0.46f, 0.07f, 0.03f, k.Vary(Plank));
        k.Turn(1).At(-0.30f, 0.40f, -0.74f).Lean(18).Box(0.4f, 0.06f, 0.03f, k.Vary(Plank));
    }
}

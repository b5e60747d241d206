/*
 * Registers the garden patches and the beds planted on them. AddBeds hands Catalog a drawing
 * function for each name, and those functions run with a Kit that At, Turn and Size place without
 * moving the one they start from. Patch is the common ground: Bed sets rows of plants on it, and
 * DugPatch litters it.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Garden patches, empty, growing and ripe.</summary>
internal static partial class Catalog
{
    private static void AddBeds()
    {
        Add("patch01", Patch);
        Add("site_patch", DugPatch);
        AddBed("carrotbed01", 5, 5, (k, growth) => k.Carrot(growth));
        AddBed("strawberrybed01", 4, 4, (k, growth) => k.Size(1.35f).Strawberry(growth));
        AddBed("flaxbed01", 7, 7, (k, growth) => k.Flax(growth));
        AddBed("sunflowerbed01", 4, 4, (k, growth) => k.Sunflower(growth));
        AddBed("lavenderbed01", 5, 5, (k, growth) => k.Lavender(growth));
        AddBed("pumpkinbed01", 3, 3, (k, growth) => k.Size(1.5f).Pumpkin(growth));
    }

    private static void AddBed(string name, int rows, int columns, Action<Kit, float> plant)
    {
        Add(name, k => Bed(k, rows, columns, 1, plant));
        // The same layout at growth 0.45 instead of 1, so both stages keep their rows and columns.
        Add($"{name}_interstage01", k => Bed(k, rows, columns, 0.45f, plant));
    }

    private static void Patch(Kit k)
    {
        k.Box(1.72f, 0.06f, 1.72f, Soil.To(DarkTimber, 0.25f), 0.02f);
        for (int i = 0; i < 6; i++)
            for (int j = 0; j < 16; j++)
                k.At((i - 2.5f) * 0.28f, 0.05f, (j - 7.5f) * 0.107f).Ball(0.115f, 0.055f, 0.075f, k.Vary(Soil, 0.14f), 6);
        for (int side = 0; side < 4; side++) k.Turn(side).At(0, 0, -0.9f).Box(1.86f, 0.11f, 0.07f, k.Vary(Plank, 0.14f), 0.02f);
        foreach (var (x, z) in new[] { (-0.9f, -0.9f), (0.9f, -0.9f), (0.9f, 0.9f), (-0.9f, 0.9f) }) k.At(x, 0, z).Box(0.1f, 0.17f, 0.1f, k.Vary(Timber), 0.025f);
    }

    /// <summary>Half of it is still clods and weeds.</summary>
    private static void DugPatch(Kit k)
    {
        Patch(k);
        for (int i = 0; i < 46; i++)
        {
            // The x range ends at 0.05, which leaves the other half tidy for the shovel and
            // basket. Every third clod, 16 of the 46, carries grass.
            var clod = k.At(k.Random(-0.76f, 0.05f), 0.08f, k.Random(-0.76f, 0.76f));
            clod.Rock(k.Random(0.07f, 0.11f), Soil.To(DarkTimber, 0.6f));
            if (i % 3 == 0) clod.At(0, 0.05f, 0).Grass(0.2f, 6);
        }
        k.At(0.18f, 0.04f, -0.1f).Turn(0.5f).Lean(-10).Size(2).Shovel();
        k.At(0.55f, 0.09f, 0.5f).Basket(0.17f, Leaf);
    }

    private static void Bed(Kit k, int rows, int columns, float growth, Action<Kit, float> plant)
    {
        Patch(k);
        // Adding 0.5 centres each plant in its cell. With 5 rows the first sits at (0.1 - 0.5) *
        // 1.66 = -0.664, then shifts by up to 0.03 so that the rows look less rigid.
        for (int i = 0; i < rows; i++)
            for (int j = 0; j < columns; j++)
                plant(k.At(((i + 0.5f) / rows - 0.5f) * 1.66f + k.Random(-0.03f, 0.03f), 0.09f, ((j + 0.5f) / columns - 0.5f) * 1.66f + k.Random(-0.03f, 0.03f)).Size(1.15f), growth);
    }
}

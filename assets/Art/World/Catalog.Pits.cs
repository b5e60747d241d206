/*
 * Draws the sawpit, the clay bank, the quarry and the ore gallery, each at three levels. AddPits
 * registers every drawing method under its building's name and ties to that name the heaps of
 * finished goods, the workers and the sawpit's wheel. A drawing method lays out level 1 first and
 * returns early, so higher levels build on the lower ones, while conditions on level swap or drop
 * single pieces. Heaps and workers are placed in the coordinates of the scene, with negative z to
 * the front, so moving scenery may mean moving them too.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Where timber, clay, stone and ore come from.</summary>
internal static partial class Catalog
{
    /// <summary>
    /// It is a Paint rather than a number so that To can mix it with other colours; a Paint cannot
    /// be a const.
    /// </summary>
    private static readonly Paint Clay = 0xD98A5E;

    private static void AddPits()
    {
        Add("sawpit01", 3, Sawpit);
        // The wheel is a piece of its own because it turns, over six frames. Its place belongs to
        // the level 3 house in Sawpit, which shares z 0.92, and its name must match the one given
        // to Moves there.
        AddPiece("wheel-sawpit", "sawpit01_level3", 6, (k, time) => k.At(1.5f, 0.5f, 0.92f).Turn(1).Lean(-60 * time).MillWheel(0.46f));
        AddPart("sawpit01", "ready", k => { k.At(0.2f, 0.03f, -1.18f).Boards(5, 0.85f, 0.34f); k.At(-0.78f, 0.03f, -1.2f).Boards(3, 0.7f, 0.3f); });
        Add("claybank01", 3, ClayBank);
        // Bricks fill rows of four: i % 4 is the column and i / 4 the row. Each row rises by one
        // brick height, 0.12, and shifts 0.09 to break the joints. The ninth brick, i = 8, lies
        // alone at x -0.34 and height 0.24.
        AddPart("claybank01", "ready", k => { for (int i = 0; i < 9; i++) k.At(-0.52f + i % 4 * 0.2f + i / 4 * 0.09f, i / 4 * 0.12f, -0.8f).Box(0.18f, 0.12f, 0.16f, k.Vary(Clay, 0.12f), 0.03f); });
        Add("quarry01", 3, Quarry);
        // Stacked like the clay bricks, but with seven blocks: four below and three above, the
        // upper row shifted by 0.14 and raised by the block height of 0.19.
        AddPart("quarry01", "ready", k => { for (int i = 0; i < 7; i++) k.At(-0.75f + i % 4 * 0.3f + i / 4 * 0.14f, i / 4 * 0.19f, -1.22f).Box(0.27f, 0.19f, 0.24f, k.Vary(Stone, 0.1f), 0.03f); });
        Add("oregallery01", 3, OreGallery);
        AddPart("oregallery01", "ready", k => { foreach (float x in new[] { -0.5f, -0.12f }) k.At(x, 0, -1.2f).Crate(0.3f, 0xD9784A); k.At(-0.85f, 0, -1.2f).Basket(0.13f, 0xD9784A, 0.5f); });

        // The numbers after the name place the worker. Here z -0.35 is the line of the pit and
        // height 0.87 puts him up on the log, so he has to move with both.
        AddWorker("sawpit01", 0.8f, 0.87f, -0.35f, 0.35f, new(Red, 0x8A4A22, Straw), k => k.Box(0.28f, 0.035f, 0.035f, Plank, 0.01f));
        AddWorker("claybank01", 0.1f, 0.02f, -0.8f, 2.6f, new(Orange, 0x5A3424, Straw), k => k.At(0, 0.3f, 0).Nod(180).Shovel());
        AddWorker("quarry01", 0.28f, 0.03f, -0.85f, 3.4f, new(Sky, 0xC8642A, Straw), k => k.At(0, -0.12f, 0).Size(0.8f).Shovel(pick: true));
        AddWorker("oregallery01", 0.5f, 0, -1.2f, 1.1f, new(0x7A6A9C, 0x5A3424, Gold) { Moustache = true }, k => k.At(0, -0.12f, 0).Size(0.8f).Shovel(pick: true));
    }

    private static void Sawpit(Kit k, int level)
    {
        k.Yard(2.85f, 2.85f, 0xC79A5C);
        for (int i = 0; i < 60; i++) k.At(k.Random(-1.2f, 1.2f), 0.03f, k.Random(-1.2f, 0.2f)).Ball(0.03f, 0.012f, 0.03f, k.Vary(0xF0CD90), 5);
        // One saws above, one below.
        var pit = k.At(0.35f, 0.03f, -0.35f);
        pit.Box(1.55f, 0.02f, 0.5f, 0x5A3A2A, 0.008f);
        foreach (float x in new[] { -0.62f, 0.62f })
        {
            // Multiplying z by 40 tilts the two legs by -9.6 and 9.6 degrees, so that they mirror
            // each other under the crossbeam.
            foreach (float z in new[] { -0.24f, 0.24f }) pit.At(x, 0, z).Nod(z * 40).Box(0.075f, 0.55f, 0.075f, k.Vary(Timber));
            pit.At(x, 0.44f, 0).Box(0.085f, 0.075f, 0.6f, k.Vary(Timber));
        }
        pit.At(0, 0.62f, 0).Turn(1).Log(0.12f, 1.5f);
        // The blade runs from height 0.2 to 1.05, through the log at 0.62. The handles on the next
        // line sit at its two ends, one for each sawyer.
        pit.At(0.1f, 0.2f, 0).Turn(1).Plate([new(-0.05f, 0), new(0.05f, 0), new(0.07f, 0.85f), new(-0.07f, 0.85f)], 0.018f, new Paint(0xD4DCE8, 0.6f), 0.004f);
        foreach (float y in new[] { 0.2f, 1.04f }) pit.At(0.1f, y, 0).Box(0.05f, 0.045f, 0.34f, k.Vary(Plank), 0.014f);
        // The stock shows the level: three, four, then five logs here, and as many boards under
        // the shelter.
        k.At(-0.78f, 0.03f, 0.25f).Logs(level + 2, 0.11f, 0.95f);
        k.At(1.15f, 0.03f, -0.95f).Shovel(true);
        k.At(-1.15f, 0.03f, -0.62f).Barrel(0.11f, 0.26f);
        k.At(0.65f, 0.03f, 0.85f).Shelter(1.3f, 0.75f, 0.62f, level == 1 ? Plank : Red.To(Timber, 0.35f));
        k.At(0.65f, 0.03f, 0.85f).Boards(level + 2, 0.9f, 0.36f);
        if (level == 1) return;

        k.At(-1.12f, 0.03f, 0.98f).Turn(0.9f).Crane(1.25f, 0.6f, Plank);
        k.At(1.2f, 0.03f, 0.2f).Turn(1.6f).Cart(Straw);
        if (level == 2) return;

        // A wheel does the sawing now; both have more time for lunch.
        var house = k.At(0.75f, 0.03f, 0.92f);
        // The house begins at 0.72, above the shelter of 0.62, which stays in place at level 3
        // with the boards beneath it.
        house.At(0, 0.72f, 0.02f).House(0.9f, 0.8f, 0.6f, 0.6f, Plaster, Thatch, true, 0);
        house.At(0, 0.95f, -0.41f).Window(0.2f, 0.24f, Leaf);
        house.At(0.55f, 0, 0).Box(0.1f, 0.55f, 0.12f, Timber);
        // Names the moving piece registered in AddPits. It comes after the level checks, as only
        // level 3 has a wheel.
        k.Moves("wheel-sawpit");
        house.At(0, 1.9f, -0.35f).Flag(Leaf, 0.34f, 0.36f);
    }

    private static void ClayBank(Kit k, int level)
    {
        // Red earth shows where the hill has been dug away.
        float top = 0.7f + level * 0.08f;
        k.Yard(1.9f, 1.9f, Clay.To(Soil, 0.25f));
        k.At(-0.3f, 0, 0.36f).Mound(0.66f, top, 0.6f, Grass);
        for (int row = 0; row < 4; row++)
            for (int i = 0; i < 7; i++)
            {
                // The angle a is in radians and 0 points to the front. Odd rows shift by 0.14 so
                // that the joints do not line up, and r shrinks from 0.66 to 0.405, so the face
                // slopes back into the hill.
                float a = -0.85f + i * 0.3f + row % 2 * 0.14f, r = 0.66f - row * 0.085f;
                // A factor of 0.64 is close to 2 / pi and converts radians to quarter turns, so
                // each slab faces outward. Rows rise by 0.19 of top while slabs are at least 0.2
                // of it high, so neighbouring rows overlap. Cream makes higher rows paler.
                k.At(-0.3f + MathF.Sin(a) * r, row * top * 0.19f, 0.34f - MathF.Cos(a) * r).Turn(a * 0.64f + k.Random(-0.12f, 0.12f)).Lean(k.Random(-6, 6))
                    .Box(k.Random(0.24f, 0.36f), top * k.Random(0.2f, 0.27f), 0.24f, k.Vary(Clay.To(Red, 0.16f).To(Cream, 0.08f * row), 0.12f), 0.05f);
            }
        // Tied to top, so the bush rises with the hill: 0.74 at level 1 and 0.9 at level 3.
        k.At(-0.4f, top - 0.04f, 0.42f).Bush(0.6f, Leaf);
        k.At(0.62f, 0, -0.42f).Turn(0.2f).Cart(Clay);
        k.At(0.12f, 0.02f, -0.52f).Shovel();
        k.At(-0.82f, 0, -0.58f).Bucket(Water, 0.075f);
        if (level == 1) return;

        // Level 2 alone has this shelter; at level 3 the loft stands on almost the same spot.
        if (level == 2) k.At(0.55f, 0, 0.62f).Shelter(0.62f, 0.62f, 0.6f, Thatch, 0.16f);
        for (int i = 0; i < 4; i++) k.At(0.42f + i % 2 * 0.2f, 0, 0.5f + i / 2 * 0.2f).Jug(0.1f, Clay.To(Red, 0.3f));
        k.At(-0.12f, 0.05f, -0.38f).Nod(22).Ladder(0.7f);
        if (level == 2) return;

        k.At(-0.1f, top - 0.1f, 0.4f).Turn(1).Crane(0.7f, 0.55f, Clay);
        var loft = k.At(0.58f, 0, 0.58f);
        loft.Masonry(0.62f, 0.7f, 0.62f, Clay.To(Red, 0.4f), 0.14f);
        loft.At(0, 0.7f, 0).House(0.68f, 0.68f, 0.55f, 0.5f, Cream, Red, true, 0);
        // The door lies at -0.33, just outside the wall face at -0.31; any closer and the masonry
        // would swallow it.
        loft.At(0, 0, -0.33f).Door(0.24f, 0.42f, Timber);
        // Turning by 0 and 1 puts the same window on two neighbouring walls.
        for (int side = 0; side < 2; side++) loft.Turn(side).At(0, 0.85f, -0.35f).Window(0.2f, 0.24f, Orange);
        loft.At(0, 1.72f, 0).Flag(Orange);
    }

    private static void Quarry(Kit k, int level)
    {
        Paint rock = 0xC9BDB6;
        k.Yard(2.85f, 2.85f, 0xCDBBA2);
        k.At(-0.75f, 0.02f, 0.95f).Crag(1.35f, 0.95f + level * 0.12f, 0.85f, rock);
        k.At(0.2f, 0.02f, 1.05f).Crag(0.95f, 0.6f + level * 0.1f, 0.65f, rock);
        k.At(-1.05f, 0.02f, 0.1f).Crag(0.62f, 0.5f, 0.85f, rock);
        // The plants on the crags rise by 0.1 a level and the rock by 0.12 or 0.1, so their roots
        // stay near the summit. Change these steps together.
        k.At(-0.7f, 0.95f + level * 0.1f, 1.0f).Bush(0.8f, Leaf);
        k.At(0.25f, 0.62f + level * 0.1f, 1.05f).Grass(0.18f, 12, Grass);
        // At level 3 the tree gives way to the block and statue on the summit.
        if (level < 3) k.At(-0.3f, 0.95f + level * 0.1f, 0.95f).PineTree(0.5f);
        for (int i = 0; i < 12; i++) k.At(k.Random(-0.6f, 1.2f), 0.03f, k.Random(-0.9f, 0.5f)).Rock(k.Random(0.03f, 0.08f), rock);
        k.At(0.42f, 0.03f, 0.15f).Crane(1.15f, 0.72f);
        k.At(1.05f, 0.03f, -0.72f).Turn(0.3f).Cart(rock);
        k.At(-0.62f, 0.03f, -0.35f).Masonry(0.55f, 0.36f, 0.42f, Stone, 0.27f, 1);
        k.At(-0.18f, 0.03f, -0.45f).Shovel(true);
        if (level == 1) return;

        var lodge = k.At(1.0f, 0.03f, 0.82f);
        if (level == 2) lodge.Shelter(0.7f, 0.95f, 0.6f, Slate.To(Sky, 0.3f), 0.18f);
        // Level 2 gets a low stack of stone under the shelter; level 3 gets walls 0.6 high, on
        // which the house below is set at exactly that height.
        lodge.Masonry(level == 2 ? 0.4f : 0.74f, level == 2 ? 0.3f : 0.6f, level == 2 ? 0.45f : 0.9f, Stone, 0.2f, 1);
        k.At(-0.42f, 0.5f, 0.48f).Ladder(0.6f);
        if (level == 2) return;

        // The masons practise on each other.
        k.At(-0.65f, 1.3f, 0.85f).Box(0.7f, 0.2f, 0.7f, Cream, 0.04f);
        // The statue starts at 1.5, which is the block's base of 1.3 plus its height of 0.2.
        k.At(-0.65f, 1.5f, 0.85f).Turn(0.5f).Size(2.4f).Statue();
        lodge.At(0, 0.6f, 0).House(0.74f, 0.9f, 0.4f, 0.55f, Plaster, Red, true, 0);
        lodge.At(0, 0, -0.47f).Door(0.26f, 0.44f, Sky);
        lodge.At(0, 0.72f, -0.46f).Window(0.2f, 0.24f, Sky);
        k.At(-1.15f, 0.52f, 0.2f).Flag(Sky, 0.36f, 0.5f);
        k.At(1.28f, 0.03f, -0.1f).Lantern(0.7f);
    }

    private static void OreGallery(Kit k, int level)
    {
        k.At(-0.25f, 0, 0.42f).Mound(1.28f, 1.05f + level * 0.12f, 1.05f, Grass);
        // Crag, timbered mouth and its offsets hang on this one point; the rails and the cart use
        // the same x of 0.05 but are placed separately.
        var mouth = k.At(0.05f, 0, -0.52f);
        mouth.At(0, 0, 0.12f).Crag(1.15f, 0.85f, 0.42f, 0xB9A7A8);
        mouth.At(0, 0, -0.2f).MineMouth(0.62f, 0.72f);
        k.At(0.05f, 0, -1.0f).Rails(0.8f);
        k.At(0.05f, 0.04f, -0.95f).MineCart(0xD9784A);
        k.At(-0.85f, 0.45f, 0).PineTree(0.62f);
        k.At(0.62f, 0.55f, 0.45f).PineTree(0.55f);
        // The bush gains 0.12 a level like the mound, and so stays 0.05 below the mound's height.
        k.At(-0.3f, 1.0f + level * 0.12f, 0.5f).Bush(0.8f, Leaf);
        k.At(0.72f, 0, -0.95f).Crystal(0.28f, 0x7FB8F0);
        k.At(-0.62f, 0, -0.78f).Shovel(true);
        for (int i = 0; i < 8; i++) k.At(k.Random(0.4f, 1.25f), 0, k.Random(-1.2f, -0.6f)).Rock(k.Random(0.04f, 0.1f), 0xB9A7A8);
        if (level == 1) return;

        k.At(0.95f, 0, -0.2f).Turn(1).House(0.7f, 0.62f, 0.42f, 0.45f, Plaster, Slate.To(Purple, 0.25f), foot: 0.1f);
        // Turning before At swings the whole scene's axes, so -1.27 ends up as x 1.27 and -0.2 as
        // z -0.2. That is just outside the side wall of the house above, at 0.95 + 0.31 = 1.26.
        k.Turn(1).At(-0.2f, 0, -1.27f).Door(0.22f, 0.36f, Red);
        // The chimney belongs to level 2 only; level 3 has the shaft house and its winch tower on
        // the hill instead.
        if (level == 2) k.At(-0.35f, 1.05f, 0.1f).Chimney(0.4f, 0.2f);
        k.At(1.22f, 0, -0.72f).Crystal(0.34f, 0xC98BF0);
        if (level == 2) return;

        var shaft = k.At(-0.1f, 1.2f, 0.55f);
        shaft.House(0.8f, 0.7f, 0.5f, 0.42f, Plaster, Red, true, 0.2f);
        shaft.At(0, 0.25f, -0.36f).Window(0.2f, 0.24f, Red);
        shaft.At(0, 0.6f, 0).Size(1.5f, 1.4f, 1.5f).WinchTower(0.55f);
        k.At(-1.12f, 0, -0.55f).Crystal(0.42f, 0x7FE0D0);
        k.At(-0.3f, 0, -0.75f).Lantern(0.62f);
        k.At(0.05f, 0.9f, -0.75f).Banner(Coral, 0.2f, 0.18f);
    }
}

/*
 * Builds the castle for a level from 1, the ruin, up to 8, the finished one. Castle lays the
 * ground and then calls walls, towers, keep, gate and garden in turn, each of which picks its
 * sizes and ornaments from the level alone. Levels 1 and 2 use OldKeep and later ones CastleKeep,
 * both on the same spot. Pieces are placed by fixed coordinates that must agree across these
 * methods, with the gate on the side of negative z.
 */
using static WorldArt.Colors;

namespace WorldArt;

/// <summary>The castle grows from a damp ruin to a hundred lit windows.</summary>
internal static partial class Catalog
{
    private static readonly Paint CastleStone = 0xFFE6C2, Gilding = new(0xFFBE2E, 0.45f);

    private static void AddCastle() => Add("castle01", 8, Castle);

    private static void Castle(Kit k, int level)
    {
        k.Masonry(3.8f, 0.12f, 3.8f, Stone, 0.24f);
        k.At(0, 0.11f, 0).Box(2.8f, 0.03f, 2.8f, Lawn);
        // Only the ruin is worn. The garden gets the plain k further down, so its plants are not
        // drawn with the worn kit.
        var old = k.Worn(level == 1 ? 0.4f : 0);
        CastleWalls(old, level);
        CastleTowers(old, level);
        if (level < 3) OldKeep(old, level);
        else CastleKeep(old, level);
        CastleGate(old, level);
        CastleGarden(k, level);
    }

    private static void CastleWalls(Kit k, int level)
    {
        for (int side = 0; side < 4; side++)
        {
            var wall = k.Turn(side).At(0, 0.1f, -1.5f);
            if (level == 1)
            {
                // What is left of the old wall: higher at the corners, with gaps that anybody can walk through.
                for (int i = 0; i < 6; i++)
                {
                    var spot = wall.At((i - 2.5f) * 0.48f, 0, 0);
                    // Shifting by side moves the gaps around the castle: side 0 has one at i = 2,
                    // side 1 has two, at i = 1 and 5.
                    if ((i + side) % 4 == 2) spot.Rock(0.12f, CastleStone);
                    else
                    {
                        // The distance from the middle sets the height: 0.165 at i = 2 or 3, and
                        // 0.345 at the ends. The smaller block above starts 0.02 below that top,
                        // so no slit shows between them.
                        spot.Masonry(0.48f, 0.12f + 0.09f * MathF.Abs(i - 2.5f), 0.24f, CastleStone, 0.16f, 0.75f);
                        spot.At(k.Random(-0.1f, 0.1f), 0.1f + 0.09f * MathF.Abs(i - 2.5f), 0).Masonry(0.24f, 0.12f, 0.2f, CastleStone, 0.14f, 0.75f);
                    }
                }
                continue;
            }
            float height = level < 4 ? 0.34f : 0.7f;
            wall.Masonry(3, height, 0.28f, CastleStone, 0.2f, 0.35f);
            wall.At(0, height, 0).Battlement(2.9f, 0.28f, CastleStone);
            if (level >= 7) for (int i = -1; i <= 1; i += 2) wall.At(i * 0.85f, 0.8f, 0).Lantern(0.42f);
        }
    }

    private static void CastleTowers(Kit k, int level)
    {
        Paint? flag = level >= 5 ? Straw : null;
        Paint lit = Glass, dark = DarkGlass, roof = level < 8 ? Copper : Gilding;
        Kit back = k.At(-1.5f, 0.1f, 1.5f), right = k.At(1.5f, 0.1f, 1.5f), left = k.At(-1.5f, 0.1f, -1.5f), low = k.At(1.5f, 0.1f, -1.5f);
        // These values serve the left tower from level 4 and the right one from level 5; before
        // that both take their own lower heights.
        var (height, floors) = level switch { < 7 => (1.35f, 1), 7 => (1.7f, 2), _ => (2.05f, 3) };
        if (level == 1)
        {
            back.Tower(0.38f, 1.3f, CastleStone, glass: dark);
            back.At(0, 1.4f, 0).Flag(Coral, 0.46f, 0.62f);
        }
        else back.Tower(0.38f, 1.7f, CastleStone, Copper, level == 2 ? Coral : Straw, 1.3f, 2, lit);
        if (level < 5) right.Tower(0.40f, level switch { 1 => 0.55f, < 4 => 0.75f, _ => 0.95f }, CastleStone, windows: level == 1 ? 0 : 1);
        else right.Tower(0.40f, height, CastleStone, roof, level < 8 ? flag : Coral, 1.25f, floors, level < 7 ? dark : lit);
        if (level < 4) left.Tower(0.40f, level == 1 ? 0.4f : 0.75f, CastleStone, windows: level == 1 ? 0 : 1);
        else left.Tower(0.40f, height, CastleStone, roof, level < 8 ? flag : Coral, 1.25f, floors, lit);
        // At these levels both towers are still built without a roof or flag of their own, so the
        // flags are set separately.
        if (level is 2 or 3) foreach (var tower in new[] { left, right }) tower.At(0, 0.85f, 0).Flag(Straw, 0.42f, 0.6f);
        // The ruin has no fourth tower, so everything for the low corner comes after this return.
        if (level == 1) return;
        low.Tower(level < 4 ? 0.36f : 0.44f, level < 4 ? 0.42f : 0.8f, CastleStone, windows: level < 4 ? 0 : 1, glass: level < 6 ? dark : lit);
        if (level is 5 or 6) low.At(0, 0.9f, 0).Flag(Straw, 0.4f, 0.5f);
        if (level >= 7) low.At(0, 0.98f, 0).ConeRoof(0.56f, 0.55f, roof, bell: true);
    }

    /// <summary>One room under a patched roof, then two under a sound one.</summary>
    private static void OldKeep(Kit k, int level)
    {
        var keep = k.At(-0.3f, 0.1f, 0.3f);
        // The chimney and the round window are placed from this height, so they rise with the
        // upper storey: the chimney starts at 0.85 in the ruin and at 1.19 on level 2.
        float upper = level == 1 ? 0.22f : 0.56f;
        keep.Masonry(1.6f, 0.62f, 1.5f, CastleStone, 0.2f, level == 1 ? 0.8f : 0.4f);
        keep.At(0, 0.6f, 0).House(1.45f, 1.4f, upper, 0.85f, CastleStone, Copper, level == 2, 0);
        keep.At(0.42f, 0.63f + upper, 0.4f).Chimney(0.66f, 0.24f);
        keep.At(0, 0.66f + upper * 1.3f, -0.73f).RoundWindow(0.13f);
        keep.At(0, 0, -0.76f).Door(0.38f, 0.58f, Timber);
        // && binds before ||, so level 2 lights all four windows and the ruin just one, on side 1
        // at x = -0.5. The crossed boards below go over its dark neighbour at x = 0.5.
        for (int side = 0; side < 2; side++)
            foreach (float x in new[] { -0.5f, 0.5f })
                keep.Turn(side).At(x, 0.2f, side == 0 ? -0.77f : -0.82f).Window(0.19f, 0.3f, glass: level == 2 || side == 1 && x < 0 ? Glass : DarkGlass);
        if (level == 2)
            for (int side = 0; side < 2; side++)
                foreach (float x in new[] { -0.3f, 0.3f }) keep.Turn(side).At(x, 1.06f, -0.77f).Banner(Coral, 0.2f, 0.42f);
        else
            for (int i = 0; i < 2; i++) keep.Turn(1).At(0.5f, 0.3f, -0.88f).Lean(i * 50 - 25).Box(0.38f, 0.06f, 0.03f, k.Vary(Plank));
    }

    private static void CastleKeep(Kit k, int level)
    {
        var keep = k.At(-0.3f, 0.1f, 0.3f);
        Paint trim = level < 5 ? Timber : Gold, banner = Coral;
        // Counts the calls to Pane across both sides, five to a side, so the order of the window
        // calls decides which are lit first. Level 3 lights 3 and level 4 lights 6, that is all of
        // side 0 and one of side 1; from level 6 the limit of 12 exceeds the ten there are.
        int windows = 0;
        // Each level lights a few more windows.
        Paint Pane() => windows++ < (level - 2) * 3 ? Glass : DarkGlass;

        keep.Masonry(1.75f, 1.45f, 1.75f, CastleStone, 0.22f, 0.3f);
        keep.At(0, 1.45f, 0).Battlement(1.75f, 1.75f, CastleStone, 0.15f);
        for (int side = 0; side < 2; side++)
        {
            var face = keep.Turn(side);
            foreach (float x in new[] { -0.58f, 0, 0.58f }) face.At(x, 0.86f, -0.89f).Window(0.20f, 0.38f, flowers: level >= 8, glass: Pane());
            face.At(0, 1.4f, 0).House(0.92f, 1.45f, 0.55f, 0.84f, CastleStone, Copper, false, 0, trim);
            face.At(0, 2.16f, -0.73f).RoundWindow(0.17f);
            foreach (float x in new[] { -0.24f, 0.24f }) face.At(x, 1.56f, -0.73f).Window(0.15f, 0.28f, glass: Pane());
            if (level >= 4) foreach (float x in new[] { -0.29f, 0.29f }) face.At(x, 1.36f, -0.89f).Banner(banner, 0.17f, 0.6f);
        }
        // This turret and the one at (0.80, 0.80) go at level 8, because the tall towers at ±0.76
        // further down take over their corners.
        if (level is >= 5 and < 8) keep.At(-0.80f, 0.75f, -0.80f).Turret(0.20f, level < 7 ? 1.25f : 1.75f, CastleStone, Copper, 0.8f);
        if (level >= 6) keep.At(0.80f, 0.75f, -0.80f).Turret(0.20f, 1.05f, CastleStone, level < 8 ? Copper : Gilding, 0.75f, level < 7 ? DarkGlass : Glass);
        if (level is 6 or 7) keep.At(0.80f, 0.75f, 0.80f).Turret(0.20f, level < 7 ? 1.25f : 1.75f, CastleStone, Copper, 0.8f);
        if (level < 6)
        {
            if (level >= 4) keep.At(-0.42f, 0, 0.42f).Tower(0.40f, 2.6f, CastleStone, Copper, Straw, 1.0f);
            return;
        }
        // The belfry's base is derived from this height, so tower and belfry rise together.
        float top = level switch { 6 => 2.66f, 7 => 2.9f, _ => 3.35f };
        keep.At(-0.42f, 0, 0.42f).Tower(0.47f, top, CastleStone);
        keep.At(-0.42f, top + 0.14f, 0.42f).Belfry(0.54f, 1.24f, CastleStone, level < 7 ? Copper : Gilding, 0.86f, level >= 7);
        if (level < 8) return;
        // The hundredth window has a balcony of its own.
        var window = keep.At(-0.42f, 2.85f, 0.42f).Turn(0.5f).At(0, 0, -0.43f);
        // The half step in Turn points this window diagonally, between two faces of the keep.
        window.Window(0.2f, 0.34f);
        window.Balcony(0.5f, 0.22f, Gold);
        foreach (int side in new[] { -1, 1 })
        {
            keep.At(side * 0.76f, 0, side * 0.76f).Tower(0.29f, 3.0f, CastleStone, Gilding, Coral, 1.15f, 4);
            keep.Pennants(new(side * 0.76f, 2.95f, side * 0.76f), new(-0.42f, 3.4f, 0.42f), Coral, Straw, White, Teal);
            // The far end undoes the keep's own offset of (-0.3, 0.3), so it lands above the
            // corner towers at (1.5, 1.5) and (-1.5, -1.5). Moving the keep means changing these
            // numbers too.
            keep.Pennants(new(side * 0.76f, 2.8f, side * 0.76f), new(0.3f + side * 1.5f, 2.25f, side * 1.5f - 0.3f), Coral, Straw, White, Teal);
        }
    }

    private static void CastleGate(Kit k, int level)
    {
        // The ruin has two broken posts and a step but no door, so the way in stands open.
        if (level == 1)
        {
            foreach (float x in new[] { -0.48f, 0.48f }) k.At(x, 0.1f, -1.55f).Masonry(0.3f, 0.62f, 0.34f, CastleStone, 0.18f, 0.8f);
            k.At(0, 0, -1.95f).Box(0.8f, 0.06f, 0.3f, Stone);
            return;
        }
        var gate = k.At(0, 0.1f, -1.55f);
        float height = level == 2 ? 0.7f : 1.0f;
        gate.Masonry(1.05f, height, 0.5f, CastleStone, 0.2f, 0.4f);
        gate.At(0, height, 0).Battlement(1.05f, 0.5f, CastleStone);
        gate.At(0, 0, -0.26f).Door(0.48f, level == 2 ? 0.56f : 0.72f, Timber, level < 5 ? Stone : Gold.To(Stone, 0.4f) with { Gloss = 0.1f });
        if (level >= 4) foreach (float x in new[] { -0.40f, 0.40f }) gate.At(x, 0.88f, -0.27f).Banner(Coral, 0.15f, 0.5f);
        if (level >= 7) foreach (float x in new[] { -0.52f, 0.52f }) gate.At(x, 0.72f, -0.25f).Turret(0.17f, 0.6f, CastleStone, level < 8 ? Copper : Gilding, 0.6f);
        k.At(0, 0, -1.95f).Box(0.8f, 0.06f, 0.3f, Stone);
        if (level < 5) return;
        var wall = k.Turn(1).At(0, 0.1f, -1.66f);
        foreach (float x in new[] { -0.55f, 0.55f }) wall.At(x, 0.62f, 0).Banner(Coral, 0.2f, 0.5f);
    }

    private static void CastleGarden(Kit k, int level)
    {
        foreach (var (x, z) in new[] { (0.95f, -0.4f), (0.95f, 0.3f), (0.4f, -0.98f), (-0.6f, -0.98f) })
            if (level == 1) { k.At(x, 0.13f, z).Grass(0.2f, 9); k.At(x + 0.15f, 0.13f, z - 0.1f).Rock(0.08f); }
            else k.At(x, 0.13f, z).Bush(0.9f, Leaf, Pink, White);
        k.At(-0.95f, 0.1f, -1.65f).Ivy(0.42f, 0.55f);
        k.Turn(1).At(0.05f, 0.1f, -1.65f).Ivy(0.5f, 0.6f);
        // This ivy belongs to the front of the larger keep, at z 0.3 - 0.875 = -0.575. The old
        // keep's wall lies further back, so there it would hang in the air.
        if (level > 2) k.At(-0.75f, 0.1f, -0.58f).Ivy(0.4f, 0.7f);
        foreach (var (x, z) in new[] { (-0.85f, -1.85f), (0.85f, -1.85f), (1.85f, -0.75f), (1.85f, 0), (1.85f, 0.75f) })
            if (level == 1) k.At(x, 0, z).Grass(0.16f, 8);
            else k.At(x, 0.08f, z).Bush(0.7f, Leaf, Pink, White);
        if (level < 8) return;
        foreach (float x in new[] { -0.62f, 0.62f }) k.At(x, 0.05f, -1.9f).Lantern(0.7f);
    }
}

using static WorldArt.Colors;

namespace WorldArt;

internal static partial class Catalog
{
    private static void AddCastle() => Sprites.Add("castle01_level6", new(Castle));

    private static void Castle(Kit k)
    {
        Paint stone = 0xFFE6C2, roof = Copper, flag = Straw, banner = Coral;
        k.Masonry(3.8f, 0.12f, 3.8f, Stone, 0.24f);
        for (int side = 0; side < 4; side++)
        {
            var wall = k.Turn(side).At(0, 0.1f, -1.5f);
            wall.Masonry(3, 0.7f, 0.28f, stone, 0.2f, 0.35f);
            wall.At(0, 0.7f, 0).Battlement(2.9f, 0.28f, stone);
        }
        k.At(-1.5f, 0.1f, 1.5f).Tower(0.38f, 1.7f, stone, roof, flag, 1.3f);
        k.At(1.5f, 0.1f, 1.5f).Tower(0.40f, 1.35f, stone, roof, flag, 1.25f, glass: DarkGlass);
        k.At(-1.5f, 0.1f, -1.5f).Tower(0.40f, 1.35f, stone, roof, flag, 1.25f);

        var keep = k.At(-0.3f, 0.1f, 0.3f);
        keep.Masonry(1.75f, 1.45f, 1.75f, stone, 0.22f, 0.3f);
        keep.At(0, 1.45f, 0).Battlement(1.75f, 1.75f, stone, 0.15f);
        for (int side = 0; side < 2; side++)
        {
            var face = keep.Turn(side);
            face.At(0, 1.4f, 0).House(0.92f, 1.45f, 0.55f, 0.84f, stone, roof, false, 0, Gold);
            face.At(0, 2.16f, -0.73f).RoundWindow(0.17f);
            foreach (float x in new[] { -0.24f, 0.24f }) face.At(x, 1.56f, -0.73f).Window(0.15f, 0.28f, glass: DarkGlass);
            foreach (float x in new[] { -0.58f, 0, 0.58f }) face.At(x, 0.86f, -0.89f).Window(0.20f, 0.38f, glass: side == 0 && x <= 0 || side == 1 && x > 0 ? Glass : DarkGlass);
            foreach (float x in new[] { -0.29f, 0.29f }) face.At(x, 1.36f, -0.89f).Banner(banner, 0.17f, 0.6f);
        }
        keep.At(0.80f, 0.75f, -0.80f).Turret(0.20f, 1.05f, stone, roof, 0.75f, DarkGlass);
        keep.At(-0.80f, 0.75f, -0.80f).Turret(0.20f, 1.25f, stone, roof, 0.8f);
        keep.At(0.80f, 0.75f, 0.80f).Turret(0.20f, 1.25f, stone, roof, 0.8f);
        keep.At(-0.42f, 0, 0.42f).Tower(0.47f, 2.66f, stone);
        keep.At(-0.42f, 2.8f, 0.42f).Belfry(0.54f, 1.24f, stone, roof, 0.86f);

        var gate = k.At(0, 0.1f, -1.55f);
        gate.Masonry(1.05f, 1.0f, 0.5f, stone, 0.2f, 0.4f);
        gate.At(0, 1.0f, 0).Battlement(1.05f, 0.5f, stone);
        gate.At(0, 0, -0.26f).Door(0.48f, 0.72f, Timber, Gold.To(Stone, 0.4f) with { Gloss = 0.1f });
        foreach (float x in new[] { -0.40f, 0.40f }) gate.At(x, 0.88f, -0.27f).Banner(banner, 0.15f, 0.5f);
        k.At(0, 0, -1.95f).Box(0.8f, 0.06f, 0.3f, Stone);
        k.At(1.5f, 0.1f, -1.5f).Tower(0.44f, 0.8f, stone);
        k.At(1.5f, 1.0f, -1.5f).Flag(flag, 0.4f, 0.5f);

        k.At(0, 0.11f, 0).Box(2.8f, 0.03f, 2.8f, Lawn);
        foreach (var (x, z) in new[] { (0.95f, -0.4f), (0.95f, 0.3f), (0.4f, -0.98f), (-0.6f, -0.98f) }) k.At(x, 0.13f, z).Bush(0.9f, Leaf, Pink, White);
        k.At(-0.95f, 0.1f, -1.65f).Ivy(0.42f, 0.55f);
        k.Turn(1).At(0.05f, 0.1f, -1.65f).Ivy(0.5f, 0.6f);
        k.At(-0.75f, 0.1f, -0.58f).Ivy(0.4f, 0.7f);

        var side1 = k.Turn(1).At(0, 0.1f, -1.66f);
        foreach (float x in new[] { -0.55f, 0.55f }) side1.At(x, 0.62f, 0).Banner(banner, 0.2f, 0.5f);
        foreach (var (x, z) in new[] { (-0.85f, -1.85f), (0.85f, -1.85f), (1.85f, -0.75f), (1.85f, 0), (1.85f, 0.75f) }) k.At(x, 0.08f, z).Bush(0.7f, Leaf, Pink, White);
    }
}

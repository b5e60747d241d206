using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Workshops have blue roofs; each has a body of its own and carries the sign of its trade.</summary>
internal static partial class Catalog
{
    private static readonly Paint Navy = 0x4666B4, Indigo = 0x6B68C4;

    private static void AddWorkshops()
    {
        Add("bakery01", 4, Bakery);
        Add("windmill01", 2, Windmill);
        AddFrames("windmill01_sails", 8, Sails, shadow: false);
        Add("press01", 2, Press);
        Add("kitchen01", 3, Kitchen);
        Add("weaver01", 3, Weaver);
        Add("dairy01", 2, Dairy);
        Add("pottery01", 2, Pottery);
        Add("smithy01", 3, Smithy);
        Add("chandler01", 2, Chandler);

        AddWorker("bakery01", 0.92f, 0, -0.68f, 0.6f, new(White, 0x8A4A22, White) { Apron = Pink }, k => k.At(0, 0.02f, 0).Nod(90).Loaf(0.06f));
        AddWorker("press01", 0.86f, 0, -0.62f, 0.2f, new(Leaf, 0x5A3424, Straw), k => k.Box(0.03f, 0.3f, 0.03f, Timber, 0.01f));
        AddWorker("kitchen01", 0.78f, 0, -0.66f, 0.3f, new(White, 0xC8642A, White) { Apron = Orange, Moustache = true }, k => k.At(0, 0.05f, 0).Nod(180).Ladle(0.36f));
        AddWorker("weaver01", 0.92f, 0, 0.0f, 0.9f, new(Purple, 0xF5B945, null, true) { Apron = Cream }, k => k.Box(0.2f, 0.03f, 0.04f, Plank, 0.01f));
        AddWorker("dairy01", -0.66f, 0, -0.5f, 0.15f, new(Sky, 0xA8552E, White, true) { Apron = White, Scarf = true });
        AddWorker("pottery01", 0.08f, 0, -0.36f, 0.7f, new(0xB96A4A, 0x3A2A2E) { Apron = Cream });
        AddWorker("smithy01", 1.08f, 0.04f, -0.34f, 0.05f, new(Red, 0xA8724C) { Skin = 0xA8724C, Beard = 0x5A3424, Apron = Timber }, Hammer);
        AddWorker("chandler01", 0.5f, 0, -0.4f, 0.25f, new(0xE8B24A, 0x8A4A22, null, true) { Apron = White });
    }

    private static void Hammer(Kit k)
    {
        k.Box(0.025f, 0.2f, 0.025f, Plank, 0.008f);
        k.At(0, 0.17f, 0).Box(0.06f, 0.06f, 0.13f, Iron, 0.012f);
    }

    private static void Bakery(Kit k, int level)
    {
        Paint roof = level switch { 1 => 0xD9994A, 3 => 0x8A4A36, _ => Pink.To(Red, 0.35f) }, wall = 0xFFDFC4;
        float height = level switch { 1 => 0.62f, 2 => 0.78f, _ => 1.12f };
        k.House(1.25f, 1.3f, height, 0.80f, wall, roof, trim: level < 3 ? Timber : White);
        if (level is 2 or 3) GreatPretzel(k.At(0, height + 0.78f, -0.35f).Size(level == 2 ? 0.95f : 1.2f));
        k.At(-0.28f, 0, -0.66f).Door(0.28f, 0.5f, Teal);
        k.At(0.25f, 0.30f, -0.67f).Window(0.34f, 0.34f);
        k.At(0, height + 0.3f, -0.67f).RoundWindow(0.11f);
        k.At(0.25f, Math.Min(0.72f, height), -0.66f).Awning(0.5f, 0.26f, Pink);
        var side = k.Turn(1).At(0, 0.28f, -0.64f);
        foreach (float x in new[] { -0.32f, 0.32f }) side.At(x, 0, 0).Window(0.22f, 0.3f, Pink, true);
        k.At(0.36f, height + 0.22f, 0.28f).Chimney(0.75f, 0.28f);
        k.At(0.25f, 0, -0.85f).Crate(0.22f, 0xE9A04A);
        k.At(0.52f, 0, -0.82f).Sack(0.18f);
        k.At(-0.62f, 0.72f, -0.75f).Sign(0xE9A04A);
        if (level == 1) return;

        k.At(0.82f, 0, 0.32f).Turn(1).Oven(0.72f);
        k.At(0.84f, 0, -0.35f).Table(0.15f, 0.18f, White);
        for (int i = 0; i < 3; i++) k.At(0.80f + i % 2 * 0.1f, 0.23f, -0.41f + i * 0.06f).Loaf(0.045f);
        if (level == 2) return;

        foreach (float x in new[] { -0.32f, 0.32f }) side.At(x, 0.46f, 0).Window(0.17f, 0.24f, Pink);
        k.At(0.38f, height + 0.1f, -0.28f).Turn(1).Dormer(roof, Pink);
        k.At(-0.75f, 0, -0.45f).Bush(0.5f, Leaf, Pink, White);
        k.At(-0.62f, 0, -0.86f).Basket(0.1f, 0xD98A3C, 0.5f);
        if (level == 3) return;

        // A tower like a layer cake, with a cherry.
        var cake = k.At(-0.3f, 0, 0.25f).Size(1.35f, 1.2f, 1.35f);
        cake.Turned(wall, 0.02f, (0.34f, 0), (0.34f, 1.55f), (0, 1.55f));
        for (int i = 0; i < 3; i++)
        {
            float r = 0.42f - i * 0.11f, y = 1.5f + i * 0.24f;
            cake.At(0, y, 0).Turned(i % 2 == 0 ? Cream : Pink, 0.03f, (0, 0), (r, 0), (r, 0.24f), (0, 0.24f));
            for (int n = 0; n < 12; n++) cake.At(0, y + 0.21f, 0).Turn(n / 3f).At(0, 0, -r).Ball(r * 0.17f, 0.06f, 0.04f, i % 2 == 0 ? Pink : White, 6);
        }
        cake.At(0, 2.3f, 0).Ball(0.085f, Red with { Gloss = 0.5f }, 9);
        cake.Turn(0.5f).At(0, 1.1f, -0.34f).Window(0.16f, 0.24f);
        k.Pennants(new(-0.65f, 1.15f, -0.85f), new(0.66f, 1.0f, -0.85f), Pink, White, Teal);
    }

    private static void Windmill(Kit k, int level)
    {
        Paint wall = level == 1 ? Cream : 0xFFD25E, roof = level == 1 ? Red : Blue;
        k.Turned(Stone, 0.02f, (0.74f, 0), (0.74f, 0.1f), (0.66f, 0.34f), (0, 0.34f));
        k.Tiles(Kit.Round(0.745f, 0.67f, 0.34f), 3, 0.17f, Stone, 0.03f, true, true);
        k.At(0, 0.34f, 0).Turned(wall, 0.02f, (0.62f, 0), (0.44f, 1.15f), (0, 1.15f));
        k.At(0, 0.34f, 0).Tiles(Kit.Round(0.622f, 0.442f, 1.15f), 10, 0.17f, wall.To(Stone, 0.4f), 0.02f, true, true, 0.18f);
        for (int i = 0; i < 8; i++)
        {
            k.Turn(i / 2f + 0.25f).At(0, 0.36f, -0.60f).Nod(8.6f).Box(0.075f, 1.12f, 0.06f, k.Vary(Timber), 0.02f);
            k.Turn(i / 2f).At(0, 1.36f, -0.50f).Box(0.42f, 0.08f, 0.08f, k.Vary(Timber), 0.02f);
            k.Turn(i / 2f).At(0, 0.78f, -0.555f).Box(0.47f, 0.07f, 0.05f, k.Vary(Timber), 0.02f);
        }
        k.At(0, 1.45f, 0).ConeRoof(0.62f, level == 1 ? 0.85f : 1.2f, roof, Straw);
        k.At(0, 1.62f, -0.30f).Box(0.26f, 0.26f, 0.5f, Timber, 0.03f);
        k.At(0, 0, -0.72f).Door();
        k.Turn(1).At(0, 0.88f, -0.54f).Window(0.19f, 0.28f, Blue, true);
        k.Turn(1).At(-0.25f, 0, -0.86f).Sack(0.2f);
        k.Turn(1).At(0.02f, 0, -0.90f).Sack(0.17f);
        k.At(-0.62f, 0, -0.72f).Barrel(0.11f, 0.26f, Straw);
        if (level == 1) return;

        // Oil is pressed under a roof of its own.
        var shed = k.At(0.62f, 0, 0.52f);
        shed.Turn(1).House(0.62f, 0.6f, 0.4f, 0.42f, Plaster, roof, foot: 0.08f);
        shed.Turn(1).At(0, 0, -0.31f).Door(0.22f, 0.36f, Blue);
        for (int i = 0; i < 8; i++) k.Turn(i / 2f + 0.25f).At(0, 0.70f, -0.58f).Balcony(0.52f, 0.14f, Cream);
        for (int i = 0; i < 4; i++) k.At(0.95f, 0, -0.1f + i * 0.07f).Sunflower(1);
        k.At(-0.84f, 0, -0.5f).Barrel(0.09f, 0.22f, Gold);
        k.At(-0.76f, 0, 0.2f).Bush(0.5f, Leaf, Red, Straw);
    }

    private static void Sails(Kit k, float turn)
    {
        var hub = k.At(0, 1.75f, -0.60f);
        hub.At(0, 0, -0.04f).Ball(0.095f, 0.095f, 0.08f, DarkTimber);
        hub.At(0, 0, -0.11f).Ball(0.045f, Gold);
        for (int i = 0; i < 4; i++)
        {
            var blade = hub.Lean(i * 90 + turn * 90);
            blade.Box(0.055f, 1.08f, 0.05f, Timber);
            blade.At(0.165f, 0.22f, 0.005f).Plate([new(-0.15f, 0), new(0.12f, 0.02f), new(0.17f, 0.82f), new(-0.15f, 0.82f)], 0.02f, 0xFFF8E6);
            foreach (float y in new[] { 0.40f, 0.80f }) blade.At(0.165f, y, -0.012f).Plate([new(-0.145f, 0), new(0.135f, 0), new(0.145f, 0.16f), new(-0.145f, 0.16f)], 0.014f, Red, 0.006f);
            foreach (float y in new[] { 0.23f, 0.62f, 1.0f }) blade.At(0.16f, y, -0.012f).Box(0.34f, 0.032f, 0.03f, Timber, 0.01f);
        }
    }
}

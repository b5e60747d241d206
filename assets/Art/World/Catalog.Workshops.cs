using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Workshops have blue roofs, and show outside what is made inside.</summary>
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
        Paint roof = Pink.To(Red, 0.35f), wall = 0xFFDFC4;
        float height = level < 3 ? 0.70f : 0.95f;
        k.House(1.25f, 1.3f, height, 0.80f, wall, roof, trim: level < 4 ? Timber : Gold);
        k.At(-0.28f, 0, -0.66f).Door(0.28f, 0.5f, Teal);
        k.At(0.25f, 0.30f, -0.67f).Window(0.34f, 0.34f);
        k.At(0, height + 0.3f, -0.67f).RoundWindow(0.11f);
        k.At(0.25f, 0.68f, -0.66f).Awning(0.5f, 0.26f, Pink);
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

        foreach (float x in new[] { -0.32f, 0.32f }) side.At(x, 0.42f, 0).Window(0.17f, 0.24f, Pink);
        k.At(0.38f, height + 0.1f, -0.28f).Turn(1).Dormer(roof, Pink);
        k.At(-0.75f, 0, -0.45f).Bush(0.5f, Leaf, Pink, White);
        k.At(-0.62f, 0, -0.86f).Basket(0.1f, 0xD98A3C, 0.5f);
        if (level == 3) return;

        // A tower like a layer cake, with a cherry.
        var cake = k.At(-0.52f, 0, 0.32f);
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
        k.Turned(Stone, 0.02f, (0.74f, 0), (0.74f, 0.1f), (0.66f, 0.34f), (0, 0.34f));
        k.Tiles(Kit.Round(0.745f, 0.67f, 0.34f), 3, 0.17f, Stone, 0.03f, true, true);
        k.At(0, 0.34f, 0).Turned(Cream, 0.02f, (0.62f, 0), (0.44f, 1.15f), (0, 1.15f));
        k.At(0, 0.34f, 0).Tiles(Kit.Round(0.622f, 0.442f, 1.15f), 10, 0.17f, Cream.To(Stone, 0.6f), 0.02f, true, true, 0.18f);
        for (int i = 0; i < 8; i++)
        {
            k.Turn(i / 2f + 0.25f).At(0, 0.36f, -0.60f).Nod(8.6f).Box(0.075f, 1.12f, 0.06f, k.Vary(Timber), 0.02f);
            k.Turn(i / 2f).At(0, 1.36f, -0.50f).Box(0.42f, 0.08f, 0.08f, k.Vary(Timber), 0.02f);
            k.Turn(i / 2f).At(0, 0.78f, -0.555f).Box(0.47f, 0.07f, 0.05f, k.Vary(Timber), 0.02f);
        }
        k.At(0, 1.45f, 0).ConeRoof(0.62f, 0.85f, Red, Straw);
        k.At(0, 1.62f, -0.30f).Box(0.26f, 0.26f, 0.5f, Timber, 0.03f);
        k.At(0, 0, -0.72f).Door();
        k.Turn(1).At(0, 0.88f, -0.54f).Window(0.19f, 0.28f, Blue, true);
        k.Turn(1).At(-0.25f, 0, -0.86f).Sack(0.2f);
        k.Turn(1).At(0.02f, 0, -0.90f).Sack(0.17f);
        k.At(-0.62f, 0, -0.72f).Barrel(0.11f, 0.26f, Straw);
        if (level == 1) return;

        // Oil is pressed under a roof of its own.
        var shed = k.At(0.62f, 0, 0.52f);
        shed.Turn(1).House(0.62f, 0.6f, 0.4f, 0.42f, Plaster, Red, foot: 0.08f);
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

    private static void Press(Kit k, int level)
    {
        k.At(-0.15f, 0, 0.35f).Turn(1).House(1.0f, 1.35f, level == 1 ? 0.62f : 0.8f, 0.72f, 0xFFE9C4, Sky);
        k.At(-0.45f, 0, -0.16f).Door(0.3f, 0.48f, Red);
        k.At(0.12f, 0.26f, -0.16f).Window(0.22f, 0.26f, Red, true);
        k.Turn(1).At(0.35f, 0.26f, -0.54f).Window(0.22f, 0.28f, Red, true);
        k.At(-0.5f, 0.95f, 0.55f).Chimney(0.5f, 0.2f);
        // The press itself: apples above, juice below.
        var press = k.At(0.42f, 0, -0.55f);
        press.Box(0.6f, 0.1f, 0.5f, k.Vary(Timber));
        foreach (float x in new[] { -0.26f, 0.26f }) press.At(x, 0.1f, 0).Box(0.085f, 0.85f, 0.1f, k.Vary(Timber));
        press.At(0, 0.86f, 0).Box(0.68f, 0.11f, 0.13f, k.Vary(Timber));
        press.At(0, 0.12f, 0).Barrel(0.17f, 0.3f, Red);
        for (int i = 0; i < 9; i++) press.At(MathF.Cos(i * 2.4f) * 0.1f, 0.42f, MathF.Sin(i * 2.4f) * 0.1f).Ball(0.048f, k.Vary(Red), 6);
        press.At(0, 0.48f, 0).Turned(Plank, 0.01f, (0, 0), (0.15f, 0), (0.15f, 0.05f), (0, 0.05f));
        press.At(0, 0.5f, 0).Turned(Iron, 0.01f, (0.035f, 0), (0.035f, 0.55f), (0, 0.55f));
        press.At(0, 1.02f, 0).Turn(0.4f).Box(0.5f, 0.035f, 0.035f, Iron, 0.01f);
        press.At(0, 0, -0.34f).Bucket(Orange, 0.07f);
        k.At(-0.2f, 0, -0.62f).Crate(0.24f, Red);
        k.At(-0.52f, 0, -0.72f).Basket(0.12f, Leaf.To(Straw, 0.4f));
        if (level == 1) return;

        k.At(-0.05f, 1.02f, 0.05f).Dormer(Sky, Red);
        k.At(-0.12f, 0.72f, -0.15f).Awning(0.8f, 0.24f, Red);
        k.At(-0.78f, 0, -0.3f).Shelf(3, Red, Pink, Purple);
        k.At(0.82f, 0, 0.1f).Barrel(0.12f, 0.3f);
        k.At(0.84f, 0, 0.42f).Barrel(0.10f, 0.26f);
        k.At(-0.86f, 0, -0.72f).Bush(0.45f, Leaf, Red, White);
    }

    /// <summary>The castle's kitchen; its ladle is longer than the door.</summary>
    private static void Kitchen(Kit k, int level)
    {
        Paint wall = 0xF6DDBB;
        var hall = k.At(-0.2f, 0, 0.4f);
        hall.Masonry(2.2f, 0.75f, 1.5f, wall, 0.2f, 0.35f);
        hall.At(0, 0.7f, 0).Turn(1).House(1.42f, 2.1f, level == 1 ? 0.08f : 0.3f, 1.0f, wall, Navy, true, 0, level == 3 ? Gold : Timber);
        hall.At(-0.35f, 0, -0.76f).Door(0.46f, 0.66f, Orange);
        foreach (float x in new[] { 0.3f, 0.8f }) hall.At(x, 0.28f, -0.76f).Window(0.26f, 0.34f, Orange, true);
        var side = hall.Turn(1).At(0, 0, -1.12f);
        foreach (float x in new[] { -0.4f, 0.4f }) side.At(x, 0.28f, 0).Window(0.24f, 0.34f, Orange, true);
        side.At(0, 0.98f, 0.02f).Window(0.2f, 0.26f);
        for (int i = 0; i <= level; i++) hall.At(-0.7f + i * 0.48f, 1.25f, 0.35f).Chimney(0.6f + i % 2 * 0.18f, 0.25f);
        k.At(-1.22f, 0, -0.72f).Ladle(1.45f, new Paint(0xE2B04A, 0.6f));
        k.At(0.55f, 0, -0.95f).Campfire(0.22f);
        k.At(0.55f, 0.06f, -0.95f).Cauldron(0.24f, 0xF0A040);
        k.At(-0.2f, 0, -0.98f).Basket(0.13f, Orange);
        k.At(0.08f, 0, -1.2f).Basket(0.11f, Leaf);
        k.At(1.15f, 0, -0.5f).Crate(0.26f, Orange);
        k.At(1.2f, 0, -0.15f).Sack(0.2f);
        if (level == 1) return;

        k.At(1.18f, 0, 0.95f).Turn(1).Oven(0.85f);
        hall.At(0.45f, 1.05f, -0.45f).Dormer(Navy, Orange);
        k.At(-0.95f, 0, -0.95f).Table(0.2f, 0.22f, White);
        for (int i = 0; i < 3; i++) k.At(-1.02f + i * 0.08f, 0.25f, -0.98f + i % 2 * 0.1f).Loaf(0.05f);
        hall.At(0.55f, 0.7f, -0.76f).Awning(0.95f, 0.26f, Orange);
        if (level == 3)
        {
            hall.At(-0.35f, 1.05f, -0.45f).Dormer(Navy, Orange);
            k.At(1.1f, 0, 0.3f).Tower(0.3f, 1.7f, wall, Navy, Orange, 0.9f, 2);
            k.At(-0.62f, 0, -1.22f).Table(0.2f, 0.22f, White);
            k.At(-0.62f, 0.25f, -1.22f).Cheese(0.1f);
        }
    }

    private static void Weaver(Kit k, int level)
    {
        float height = level == 1 ? 0.68f : 0.95f;
        var roof = Indigo;
        k.At(-0.25f, 0, 0.25f).House(1.05f, 1.1f, height, 0.75f, 0xFBE4D6, roof, trim: level == 3 ? Gold : Timber);
        k.At(-0.45f, 0, -0.31f).Door(0.26f, 0.48f, Purple);
        k.At(-0.05f, 0.28f, -0.31f).Window(0.2f, 0.26f, Purple, true);
        k.At(-0.25f, height + 0.2f, -0.31f).RoundWindow(0.12f);
        k.Turn(1).At(0.25f, 0.26f, -0.29f).Window(0.24f, 0.28f, Purple, true);
        k.At(-0.05f, height + 0.3f, 0.5f).Chimney(0.45f, 0.18f);
        k.At(0.16f, 0, -0.74f).Washing(1.2f, 0.58f, Blue, White, Pink, Straw);
        k.At(0.66f, 0, 0.35f).Turn(1).Loom(0.6f);
        k.At(-0.72f, 0, -0.55f).Basket(0.12f, 0xF4EEDF, 0.55f);
        if (level == 1) return;

        // Vats of dye.
        foreach (var (x, z, dye) in new[] { (0.62f, -0.28f, Purple), (0.86f, -0.12f, Blue), (0.88f, -0.42f, Pink) }) k.At(x, 0, z).Barrel(0.12f, 0.2f, dye with { Gloss = 0.6f });
        k.Turn(1).At(0.25f, 0.72f, -0.29f).Window(0.2f, 0.24f, Purple);
        foreach (float x in new[] { -0.5f, 0 }) k.At(x, 0.68f, -0.31f).Window(0.16f, 0.24f, Purple);
        k.At(0.62f, 0.74f, 0.35f).Turn(1).Awning(0.7f, 0.3f, Purple, 0.1f);
        if (level == 2) return;

        k.At(-0.66f, 0, 0.55f).Tower(0.28f, 1.85f, 0xFBE4D6, roof, Gold, 0.95f);
        foreach (var (x, banner) in new[] { (-0.62f, Blue), (0.1f, Coral) }) k.At(x, height + 0.02f, -0.32f).Banner(banner, 0.15f, 0.5f);
        k.At(-0.86f, 0, -0.86f).Bush(0.45f, 0x9DB86A, 0xA88BE8, Purple);
        k.At(0.02f, height + 0.1f, 0.15f).Turn(1).Dormer(roof, Purple);
    }

    private static void Dairy(Kit k, int level)
    {
        Paint wall = 0xFFF8EA, blue = 0x4A8AD0;
        k.At(-0.15f, 0, 0.22f).House(1.2f, 1.15f, level == 1 ? 0.66f : 0.85f, 0.78f, wall, Sky.To(White, 0.12f), true);
        k.At(-0.35f, 0, -0.37f).Door(0.34f, 0.5f, blue, Cream);
        k.At(0.2f, 0.28f, -0.37f).Window(0.2f, 0.26f, blue, true);
        k.At(-0.15f, level == 1 ? 0.88f : 1.08f, -0.37f).RoundWindow(0.12f);
        var side = k.Turn(1).At(0.22f, 0, -0.46f);
        foreach (float x in new[] { -0.28f, 0.28f }) side.At(x, 0.28f, 0).Window(0.2f, 0.26f, blue, true);
        for (int i = 0; i < 4; i++) k.At(0.62f + i % 2 * 0.2f, 0, -0.32f - i / 2 * 0.22f).MilkCan(0.085f);
        k.At(0.1f, 0, -0.72f).Boards(2, 0.62f, 0.3f);
        for (int i = 0; i < 5; i++) k.At(-0.08f + i % 3 * 0.18f, 0.09f + i / 3 * 0.08f, -0.72f).Cheese(0.085f, i % 2 == 0 ? Straw : 0xE8824A);
        k.At(-0.66f, 0, -0.68f).Churn();
        if (level == 1) return;

        k.At(0.72f, 0, 0.62f).Turn(1).Shelter(0.75f, 0.55f, 0.5f, Sky, 0.16f);
        for (int i = 0; i < 6; i++) k.At(0.74f, i / 2 * 0.11f, 0.45f + i % 2 * 0.26f).Cheese(0.12f, k.Pick<Paint>(Straw, 0xE8824A, 0xFFE08A));
        k.At(0.28f, 0.98f, 0.15f).Turn(1).Dormer(Sky, blue);
        k.At(-0.12f, 0.74f, -0.37f).Awning(0.95f, 0.24f, blue);
        k.At(-0.66f, 0.8f, -0.46f).Sign(White);
        k.At(-0.86f, 0, -0.35f).Bush(0.5f, Leaf, White, Straw);
        k.At(0.92f, 0, -0.85f).Bush(0.42f, Leaf, White, Straw);
    }

    private static void Pottery(Kit k, int level)
    {
        Paint clay = 0xE39A70;
        k.At(-0.35f, 0, 0.32f).House(0.95f, 1.1f, level == 1 ? 0.6f : 0.78f, 0.66f, 0xFFE3C8, Navy.To(Sky, 0.4f));
        k.At(-0.5f, 0, -0.24f).Door(0.26f, 0.46f, Orange);
        k.At(-0.12f, 0.28f, -0.24f).Window(0.17f, 0.24f, Orange, true);
        k.At(-0.35f, 0.8f, -0.24f).Window(0.15f, 0.2f);
        k.At(0.5f, 0, 0.35f).Kiln(1, clay);
        k.At(0.3f, 0, -0.5f).PottersWheel();
        for (int i = 0; i < (level == 1 ? 4 : 7); i++) k.At(-0.8f + i % 4 * 0.17f, 0, -0.62f - i / 4 * 0.2f).Jug(0.09f, k.Pick<Paint>(clay, 0xC95F45, 0x5C9BC8, 0xF0C27A));
        k.At(0.82f, 0, -0.35f).Crate(0.2f, 0x9A7B6A);
        if (level == 1) return;

        k.At(0.70f, 0, -0.66f).Kiln(0.52f, clay.To(Red, 0.25f));
        for (int i = 0; i < 12; i++) k.At(0.28f + i % 4 * 0.07f, i / 4 * 0.045f, -0.88f).Nod(0).Box(0.06f, 0.04f, 0.14f, k.Vary(0xDD6A48, 0.15f), 0.012f);
        k.At(-0.05f, 0.8f, 0.3f).Turn(1).Dormer(Navy.To(Sky, 0.4f), Orange);
        k.At(-0.32f, 0.66f, -0.23f).Awning(0.75f, 0.22f, Orange);
        k.At(-0.55f, 0.92f, 0.62f).Chimney(0.5f, 0.18f);
        k.At(-0.9f, 0, -0.3f).Bush(0.45f, Leaf, Red, Straw);
    }

    private static void Smithy(Kit k, int level)
    {
        Paint roof = 0x566FA8, wall = 0xE7D3C0;
        k.Yard(2.85f, 2.85f, 0xB7A08E);
        var house = k.At(-0.45f, 0.04f, 0.45f);
        house.House(1.25f, 1.5f, level == 1 ? 0.78f : 1.0f, 0.88f, wall, roof, trim: level == 3 ? Gold : Timber);
        house.At(-0.2f, 0, -0.76f).Door(0.34f, 0.56f, Red);
        house.At(0.3f, 0.32f, -0.76f).Window(0.2f, 0.28f, Red, true);
        house.At(0, level == 1 ? 1.05f : 1.28f, -0.77f).Gear(0.17f, Gold);
        house.At(-0.25f, 1.2f, 0.4f).Chimney(0.8f, 0.3f);
        // The forge stands in the open, for everybody to see.
        var forge = k.At(0.85f, 0.04f, 0.3f);
        if (level > 1) forge.At(0, 0, 0.5f).Turn(1).Shelter(0.95f, 0.8f, 0.85f, roof, 0.2f);
        forge.At(0, 0, -0.15f).Masonry(0.72f, 0.34f, 0.6f, Stone.To(Red, 0.15f), 0.13f, 1);
        forge.At(0, 0.34f, -0.2f).Embers(0.22f);
        forge.At(0, 0.3f, 0.14f).Chimney(1.15f, 0.34f);
        forge.At(0.02f, 0, -0.78f).Box(0.2f, 0.16f, 0.2f, Timber);
        forge.At(0.02f, 0.16f, -0.78f).Size(1.25f).Anvil();
        k.At(0.42f, 0.04f, -0.6f).Barrel(0.13f, 0.28f, Water);
        k.At(0.95f, 0.04f, -1.0f).Crate(0.26f, Iron);
        k.At(-0.95f, 0.04f, -0.75f).Logs(2, 0.07f, 0.4f);
        if (level == 1) return;

        house.At(0.35f, 1.0f, -0.1f).Turn(1).Dormer(roof, Red);
        foreach (float x in new[] { -0.1f, 0.2f, 0.5f }) k.At(x, 0.04f, -1.12f).Lantern(0.5f - x * 0.1f);
        k.At(-0.45f, 0.68f, -0.31f).Awning(1.1f, 0.26f, Red);
        k.At(-1.1f, 0.04f, -0.35f).Crate(0.24f, 0xE07A50);
        if (level == 2) return;

        // A new bell waits in its frame.
        var frame = k.At(-0.55f, 0.04f, -0.9f);
        foreach (float x in new[] { -0.3f, 0.3f }) frame.At(x, 0, 0).Box(0.07f, 0.78f, 0.09f, k.Vary(Timber));
        frame.At(0, 0.76f, 0).Box(0.78f, 0.08f, 0.1f, k.Vary(Timber));
        frame.At(0, 0.18f, 0).Bell(0.6f);
        k.At(1.05f, 0, 1.1f).Tower(0.28f, 1.6f, wall, roof, Red, 0.85f);
        house.At(0, 1.95f, -0.7f).Flag(Red, 0.36f, 0.36f);
    }

    private static void Chandler(Kit k, int level)
    {
        Paint wall = 0xFFEFC8, roof = Sky.To(Indigo, 0.45f);
        k.At(-0.2f, 0, 0.28f).House(1.05f, 1.15f, level == 1 ? 0.68f : 0.9f, 0.82f, wall, roof);
        k.At(-0.38f, 0, -0.31f).Door(0.28f, 0.48f, Gold);
        k.At(0.08f, 0.3f, -0.31f).Window(0.22f, 0.28f, Orange, true);
        k.At(-0.2f, level == 1 ? 0.92f : 1.14f, -0.31f).RoundWindow(0.12f, Gold);
        k.Turn(1).At(0.28f, 0.28f, -0.34f).Window(0.24f, 0.28f, Orange, true);
        // The chimney is a candle too.
        k.At(0.62f, 0, 0.45f).Candle(1.25f, 0.17f, 0xFFF3D8);
        for (int i = 0; i < 7; i++) k.At(0.62f, 1.22f, 0.45f).Turn(i * 0.58f).At(0, -k.Random(0.05f, 0.2f), -0.165f).Ball(0.035f, k.Random(0.06f, 0.14f), 0.03f, 0xFFF3D8, 6);
        k.At(0.62f, 1.3f, 0.45f).Ball(0.06f, 0.14f, 0.06f, new Paint(0xFFB83A, 0, 1.35f), 9);
        k.At(0.45f, 0, -0.62f).CandleRack();
        k.At(-0.6f, 0, -0.68f).Crate(0.22f, Cream);
        k.At(-0.25f, 0, -0.8f).Skep(0.75f);
        if (level == 1) return;

        k.At(0.12f, 0.95f, 0.2f).Turn(1).Dormer(roof, Orange);
        k.At(-0.12f, 0.74f, -0.3f).Awning(0.85f, 0.24f, 0x9A7FDC);
        for (int i = 0; i < 8; i++) k.At(0.82f + i % 2 * 0.08f, 0, -0.3f + i / 2 * 0.1f).Lavender(1);
        k.At(0.12f, 0, -0.72f).Barrel(0.13f, 0.2f, 0xE6DCF8);
        for (int i = 0; i < 9; i++) k.At(0.12f + k.Random(-0.12f, 0.12f), 0.22f + k.Random(0, 0.5f), -0.72f + k.Random(-0.1f, 0.1f)).Ball(k.Random(0.018f, 0.045f), new Paint(0xE8F4FF, 0.9f, 0.95f), 8);
        k.At(-0.86f, 0, -0.4f).Bush(0.5f, 0x9DB86A, 0xA88BE8, Purple);
    }
}

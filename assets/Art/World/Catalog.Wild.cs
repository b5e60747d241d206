using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What grows and lies about by itself.</summary>
internal static partial class Catalog
{
    private static void AddWildlife()
    {
        AddShapes("tree01", k => k.RoundTree(), k => k.Size(1.08f).WideTree(0x58A83E, Timber), k => k.FlameTree(0.43f, 1.3f, 0x8CC43A));
        AddShapes("tree02", k => k.FlameTree(0.25f, 1.95f, 0x4FA44A), k => k.Size(1.1f).Birch());
        Add("tree03", k => k.PineTree());
        Add("tree04", k => k.WideTree(0xFF9CC2, DarkTimber, White));
        Add("tree05", k => k.FlameTree(0.38f, 1.5f, 0xF9A62E));
        AddShapes("rock01",
            k => Rocks(k, (-0.02f, 0.06f, 0.33f, 0.42f), (-0.24f, -0.24f, 0.16f, 0.17f), (0.3f, 0.02f, 0.17f, 0.22f)),
            k => Rocks(k, (-0.14f, 0.02f, 0.22f, 0.74f), (0.16f, 0.16f, 0.2f, 0.48f), (0.14f, -0.2f, 0.17f, 0.2f)),
            k => Rocks(k, (-0.16f, -0.14f, 0.27f, 0.2f), (0.14f, 0.16f, 0.3f, 0.3f), (0.26f, -0.24f, 0.12f, 0.11f)));
        Add("bramble01", k => k.Size(0.85f).Bramble(), seed: 1);
        AddShapes("shroom01",
            k => { k.At(0.02f, 0, 0.05f).Mushroom(0.62f, Red); k.At(-0.25f, 0, -0.1f).Mushroom(0.38f, Coral); k.At(0.24f, 0, -0.16f).Mushroom(0.3f, Orange); k.At(0.02f, 0, -0.25f).Grass(); },
            k => { Stump(k.At(-0.12f, 0, -0.06f).Size(1.1f, 1.3f, 1.1f)); k.At(0.2f, 0, 0.24f).Lean(-10).Size(0.85f, 1.25f, 0.85f).Mushroom(0.5f, Red); k.At(0.24f, 0, -0.18f).Mushroom(0.26f, Red); },
            k => { for (int i = 0; i < 5; i++) k.Turn(i * 0.8f + 2.4f).At(0, 0, -0.1f).Nod(-8 - i * 5).Size(0.7f, 1.45f, 0.7f).Mushroom(0.5f - i * 0.06f, i % 2 == 0 ? Orange : Ochre); Fern(k.At(-0.2f, 0, -0.2f).Size(0.8f)); });
        Add("boxtreasure01", MarbleBox);
        Sprites.Add("lantern", new(k => k.Lantern()));
        Sprites.Add("tree-apple", new(k => { k.Size(1.3f).FruitTree(Leaf); k.Size(1.3f).Fruit(Red); }));
        Sprites.Add("tree-pine-small", new(k => k.PineTree(0.75f, 0x3FA070)));
        Sprites.Add("bush", new(k => k.Bush(1.1f)));
        Sprites.Add("bush-pink", new(k => k.Bush(1.1f, Leaf, Pink, White)));
        Sprites.Add("bush-red", new(k => k.Bush(1, Leaf, Red, Straw)));
        Sprites.Add("flowers", new(k => { for (int i = 0; i < 9; i++) k.At(k.Random(-.3f, .3f), 0, k.Random(-.3f, .3f)).Flower(k.Pick(Pink, Red, Straw, White, Purple)); k.Grass(); }));
        Sprites.Add("grass", new(k => { for (int i = 0; i < 5; i++) k.At(k.Random(-.2f, .2f), 0, k.Random(-.2f, .2f)).Grass(); }));
        Sprites.Add("rocks", new(k => Rocks(k, (0, 0, 0.2f, 0.24f), (0.22f, -0.1f, 0.12f, 0.12f), (-0.18f, -0.14f, 0.1f, 0.1f))));
        for (int i = 1; i <= 2; i++) Sprites.Add($"bramble-{i}", new(k => k.Bramble(), Seed: i));
    }

    /// <summary>A thing with several pictures, of which the game chooses one by the tile.</summary>
    private static void AddShapes(string name, params ReadOnlySpan<Action<Kit>> shapes)
    {
        Add(name, shapes[0]);
        for (int i = 1; i < shapes.Length; i++) Sprites.Add($"{name}_shape{i + 1}", new(shapes[i], Seed: i));
    }

    private static void Rocks(Kit k, params (float X, float Z, float Radius, float Height)[] rocks)
    {
        foreach (var (x, z, radius, height) in rocks)
        {
            k.At(x, 0, z).Boulder(radius, height, radius * 0.9f, radius > 0.19f);
            k.At(x + radius * 0.3f, 0, z - radius).Grass();
        }
    }

    private static void Stump(Kit k)
    {
        k.Turned(Timber, 0.03f, (0.25f, 0), (0.19f, 0.08f), (0.18f, 0.26f), (0, 0.26f));
        k.Turned(0xE8C088, 0, (0.15f, 0.262f), (0, 0.263f));
        for (int i = 0; i < 5; i++) k.Turn(i * 0.8f).At(0, 0, -0.26f).Grass(0.14f);
    }

    /// <summary>Grandpa's marbles, in a chest that never closed properly.</summary>
    private static void MarbleBox(Kit k)
    {
        const float Half = 0.19f;
        Paint wood = 0xB0642E;
        var box = k.Turn(0.2f).Size(1.15f);
        box.Box(0.56f, 0.25f, Half * 2 - 0.02f, DarkTimber, 0.02f);
        for (int side = 0; side < 4; side++)
        {
            var (across, face) = (side % 2 == 0 ? 0.58f : Half * 2, box.Turn(side).At(0, 0, side % 2 == 0 ? -Half : -0.29f));
            for (int i = 0; i < 3; i++) face.At(0, 0.01f + i * 0.082f, 0).Box(across, 0.076f, 0.025f, k.Vary(wood, 0.16f), 0.01f);
            face.At(0, 0.245f, 0).Box(across + 0.04f, 0.04f, 0.045f, Gold, 0.012f);
            face.At(across / 2, 0, 0).Box(0.06f, 0.26f, 0.06f, Gold, 0.015f);
        }
        box.At(0, 0.11f, -Half - 0.012f).Plate([new(-0.06f, 0.14f), new(0.06f, 0.14f), new(0.06f, 0.04f), new(0, 0), new(-0.06f, 0.04f)], 0.025f, Gold);
        box.At(0, 0.18f, -Half - 0.038f).Ball(0.016f, 0.028f, 0.008f, DarkTimber, 6);
        // The lid stands open and shows its lining.
        var lid = box.At(0, 0.28f, Half).Nod(82).At(0, 0, -Half);
        Vector3 Vault(float x, float t) => new(x, 0.15f * MathF.Sin(t * MathF.PI), -Half * MathF.Cos(t * MathF.PI));
        for (int i = 0; i < 5; i++) lid.Sheet((u, v) => Vault((u - 0.5f) * 0.58f, (i + v) / 5), 2, 3, k.Vary(wood, 0.2f));
        lid.Sheet((u, v) => Vault((u - 0.5f) * 0.56f, v) * new Vector3(1, 0.3f, 0.95f), 2, 8, 0xD8344A);
        foreach (float x in new[] { -0.29f, 0.29f })
        {
            lid.At(x - 0.01f, 0, 0).Turn(1).Plate([.. Enumerable.Range(0, 9).Select(i => new Vector2(Vault(0, i / 8f).Z, Vault(0, i / 8f).Y))], 0.02f, wood);
            lid.Rope(Gold, 0.024f, 0.024f, [.. Enumerable.Range(0, 7).Select(i => Vault(x, i / 6f))]);
            lid.At(x, -0.02f, 0).Box(0.045f, 0.04f, Half * 2, Gold, 0.012f);
        }
        lid.At(0, -0.02f, -Half).Box(0.62f, 0.045f, 0.045f, Gold, 0.012f);
        lid.At(0, -0.04f, -Half + 0.03f).Box(0.08f, 0.03f, 0.11f, Gold, 0.012f);
        Paint[] marbles = [Sky, Gold, Leaf, Gold, Purple, White, Teal];
        for (int i = 0; i < 24; i++) box.At((i % 6 - 2.5f) * 0.085f * (i < 18 ? 1 : 0.7f), i < 18 ? 0.28f : 0.34f, i < 18 ? (i / 6 - 1) * 0.1f : i % 2 * 0.08f - 0.04f).Ball(0.048f, marbles[i % 7] with { Gloss = 0.9f }, 8);
        foreach (var (x, z, n) in new[] { (-0.25f, -0.38f, 0), (0.16f, -0.38f, 4), (0.42f, -0.2f, 1) }) k.At(x, 0.05f, z).Ball(0.05f, marbles[n] with { Gloss = 0.9f }, 8);
        k.At(0.42f, 0, 0.22f).Grass();
        k.At(-0.42f, 0, -0.15f).Grass();
    }
}

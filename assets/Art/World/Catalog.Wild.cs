using static WorldArt.Colors;

namespace WorldArt;

/// <summary>What grows and lies about by itself.</summary>
internal static partial class Catalog
{
    private static void AddWildlife()
    {
        Add("tree01", k => k.RoundTree());
        Add("tree02", k => k.RoundTree(1.15f, 0x5FAE3E), seed: 3);
        Add("tree03", k => k.PineTree());
        Add("tree04", k => k.RoundTree(0.9f, 0xF78FB6));
        Add("tree05", k => k.RoundTree(0.95f, 0xF59A32));
        Add("rock01", k => { k.At(0.02f, 0, 0.06f).Rock(0.3f, Stone); k.At(-0.25f, 0, -0.08f).Rock(0.19f, Stone); k.At(0.25f, 0, -0.12f).Rock(0.16f, Stone); k.At(0.02f, 0, -0.3f).Grass(); k.At(-0.3f, 0, 0.2f).Grass(); });
        Add("bramble01", k => k.Size(0.85f).Bramble(), seed: 1);
        Add("shroom01", k => { k.At(0.02f, 0, 0.05f).Mushroom(0.62f, Red); k.At(-0.25f, 0, -0.1f).Mushroom(0.38f, Coral); k.At(0.24f, 0, -0.16f).Mushroom(0.3f, Orange); k.At(0.02f, 0, -0.25f).Grass(); });
        Add("boxtreasure01", MarbleBox);
        Sprites.Add("lantern", new(k => k.Lantern()));
        Sprites.Add("tree-apple", new(k => k.RoundTree(0.9f, Leaf, Red)));
        Sprites.Add("tree-pine-small", new(k => k.PineTree(0.75f, 0x3FA070)));
        Sprites.Add("bush", new(k => k.Bush(1.1f)));
        Sprites.Add("bush-pink", new(k => k.Bush(1.1f, Leaf, Pink, White)));
        Sprites.Add("bush-red", new(k => k.Bush(1, Leaf, Red, Straw)));
        Sprites.Add("flowers", new(k => { for (int i = 0; i < 9; i++) k.At(k.Random(-.3f, .3f), 0, k.Random(-.3f, .3f)).Flower(k.Pick(Pink, Red, Straw, White, Purple)); k.Grass(); }));
        Sprites.Add("grass", new(k => { for (int i = 0; i < 5; i++) k.At(k.Random(-.2f, .2f), 0, k.Random(-.2f, .2f)).Grass(); }));
        Sprites.Add("rocks", new(k => { k.Rock(0.2f); k.At(0.22f, 0, -0.12f).Rock(0.12f); k.At(-0.2f, 0, -0.1f).Rock(0.1f); k.At(0.1f, 0, -0.25f).Grass(); }));
        for (int i = 1; i <= 2; i++) Sprites.Add($"bramble-{i}", new(k => k.Bramble(), Seed: i));
    }

    /// <summary>Grandpa's marbles, in a box that never closed properly.</summary>
    private static void MarbleBox(Kit k)
    {
        var box = k.Turn(0.18f);
        box.Box(0.5f, 0.24f, 0.34f, Timber, 0.03f);
        for (int i = 0; i < 4; i++) box.At((i - 1.5f) * 0.122f, 0.01f, -0.175f).Box(0.115f, 0.22f, 0.025f, k.Vary(Plank, 0.14f), 0.01f);
        foreach (float x in new[] { -0.17f, 0.17f }) box.At(x, 0, 0).Box(0.04f, 0.25f, 0.385f, Gold, 0.01f);
        var lid = box.At(0, 0.3f, 0.17f).Nod(42);
        lid.At(0, 0, -0.17f).Lean(-90).At(0, -0.25f, 0).Turned(k.Vary(Plank), 0.02f, (0, 0), (0.17f, 0), (0.17f, 0.5f), (0, 0.5f));
        Paint[] marbles = [Sky, Red, Leaf, Straw, Purple, Pink, Teal];
        for (int i = 0; i < 18; i++) box.At((i % 6 - 2.5f) * 0.075f, 0.25f + i / 12 * 0.05f, (i / 6 % 3 - 1) * 0.09f).Ball(0.045f, marbles[i % 7] with { Gloss = 0.9f }, 8);
        foreach (var (x, z, n) in new[] { (-0.32f, -0.25f, 0), (0.1f, -0.33f, 4), (0.36f, -0.18f, 1) }) k.At(x, 0.045f, z).Ball(0.045f, marbles[n] with { Gloss = 0.9f }, 8);
        k.At(0.32f, 0, 0.22f).Grass();
        k.At(-0.34f, 0, 0.15f).Grass();
    }
}

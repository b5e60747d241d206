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
}

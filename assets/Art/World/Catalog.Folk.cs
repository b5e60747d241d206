using static WorldArt.Colors;

namespace WorldArt;

/// <summary>Everybody who walks and flies.</summary>
internal static partial class Catalog
{
    private static void AddFolk()
    {
        Sprites.Add("griffin", new(k => k.Griffin()));
        Sprites.Add("dragon", new(k => k.Dragon(0x5CC46A)));
        for (int facing = 0; facing < 4; facing++)
            for (int i = 0; i < 8; i++)
            {
                var (turn, step) = (facing, i / 8f);
                Sprites.Add($"citizen-{facing}-{i}", new(k => k.Turn(turn).Size(0.88f).Person(step, Red, 0x8A4A22, Teal)));
                Sprites.Add($"farmer-{facing}-{i}", new(k => k.Turn(turn).Size(0.88f).Person(step, Blue, 0xC8642A, Straw)));
                Sprites.Add($"baker-{facing}-{i}", new(k => k.Turn(turn).Size(0.85f).Person(step, White, 0x5A3424, null, true)));
                Sprites.Add($"lady-{facing}-{i}", new(k => k.Turn(turn).Size(0.85f).Person(step, Purple.To(Pink, 0.4f), 0xF5B945, null, true)));
            }
    }
}

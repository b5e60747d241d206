namespace Tormelin;

/// <summary>A kind of ground that lies in patches over the lawn of some lands, and what grows on it.</summary>
/// <param name="Name">Of its picture, after "ground-".</param>
/// <param name="Elsewhere">How strongly it shows in patches on all other land, 0 to 1.</param>
internal sealed record Soil(string Name, string[] Plants, string[] Lands, float Elsewhere = 0)
{
    // So many tiles wide is the passage from one land's ground to the next.
    private const int Blend = 4;

    public static readonly Soil[] All =
    [
        new("moss", ["plant-fern", "plant-fern", "plant-bluebells", "grass"],
            ["hummock_wood", "acorn_steps", "duck_parade", "teapot_spring", "sleepers_hollow", "reed_library"], Elsewhere: 0.55f),
        new("heath", ["plant-heather", "plant-heather", "plant-marram"],
            ["four_way_stone", "windy_shoulder", "high_pasture", "bell_foundry", "potato_archive", "echo_steps"]),
        new("sand", ["plant-marram", "plant-marram", "plant-marram", "shells"],
            ["shell_terrace", "boat_garden", "last_bank", "kite_cliff"]),
    ];

    /// <summary>How much of it shows at a corner of the tiles, 0 to 1.</summary>
    public float GetStrength(Headland headland, int x, int z)
    {
        int own = 0;
        for (int i = 0; i < 9; i++)
            own += Lands.Contains(headland.ZoneAt(x + ((i % 3) - 1) * Blend / 2, z + ((i / 3) - 1) * Blend / 2)?.Name) ? 1 : 0;
        float shift = Name.Length * 17;
        float patch = Noise.At(shift + (x * 0.13f), z * 0.13f) + (0.35f * Noise.At(x * 0.45f, shift + (z * 0.45f)));
        return Math.Max(Coast.Ease((patch - 1.2f + (own / 9f * 0.9f)) * 5), Elsewhere * Coast.Ease((patch - 0.62f) * 3.5f));
    }
}

using System.Numerics;

namespace Vorn.Scenic;

/// <remarks>
/// Where in the picture the tile lies that has neighbours on some sides: 1 before it along x, 2 behind it, 4 behind it along z, 8 before
/// it.
/// </remarks>
public static partial class ScenicPlayfieldRepresentationFactory
{
    private static readonly Dictionary<int, Vector2> GroundUVs = new()
    {
        [10] = new(0, 0.25f),
        [11] = new(0.25f, 0.25f),
        [9] = new(0.5f, 0.25f),
        [0] = new(0.75f, 0),
        [14] = new(0, 0.125f),
        [15] = new(0.25f, 0.125f),
        [13] = new(0.5f, 0.125f),
        [6] = new(0, 0),
        [7] = new(0.25f, 0),
        [5] = new(0.5f, 0),

        // Areas that are one tile deep or wide; their ends look like what lies between.
        [3] = new(0.75f, -0.5f),
        [1] = new(0.75f, -0.5f),
        [2] = new(0.75f, -0.5f),
        [12] = new(0.75f, -0.25f),
        [4] = new(0.75f, -0.25f),
        [8] = new(0.75f, -0.25f),
    };
}

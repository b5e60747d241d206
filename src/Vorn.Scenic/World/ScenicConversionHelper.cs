using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Between the vectors of the rules, those of the scene, and tiles.</summary>
public static class ScenicConversionHelper
{
    public static Vector3 CommonToScenic(Vector3F vector) => new(vector.X, vector.Y, vector.Z);

    public static Vector3F ScenicToCommon(Vector3 vector) => new(vector.X, vector.Y, vector.Z);

    public static ViewPlayfieldTile FloatToTile(float x, float y, float z) => new(CommonXToTileX(x), CommonYToTileY(y), CommonZToTileZ(z));

    public static ViewPlayfieldTile CommonToTile(Vector3F vector) => FloatToTile(vector.X, vector.Y, vector.Z);

    public static Vector3F TileToCommon(ViewPlayfieldTile tile) => new(tile.X, tile.Y, tile.Z);

    // A tile covers x from its number minus 1 up to its number, but z from its number on.
    public static int CommonXToTileX(float x) => (int)MathF.Ceiling(x);

    public static int CommonYToTileY(float y) => (int)MathF.Round(y);

    public static int CommonZToTileZ(float z) => (int)MathF.Floor(z);
}

using System.Globalization;

namespace Vorn.Scenic;

/// <summary>A tile of the playfield, and how high it is looked at.</summary>
public readonly record struct ViewPlayfieldTile(int X, int Y, int Z)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"Tile({X}, {Y}, {Z})");
}

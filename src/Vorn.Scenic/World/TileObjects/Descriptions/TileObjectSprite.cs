using System.Globalization;
using Common.Math;
using Common.Serialization;

namespace Vorn.Scenic;

/// <summary>Something on a tile object that can be shown and hidden on its own.</summary>
public sealed class TileObjectSprite
{
    /// <summary>The blueprint: "./name" is that name itself, of any other path the file name counts.</summary>
    [Property("asset", Required = Required.Always)] public string Asset { get; set; } = "";

    /// <summary>The groups that are switched together.</summary>
    [Property("tags", Required = Required.AllowNull)] public string[]? Tags { get; set; }

    [Property("local_position", Required = Required.Always)]
    public string Place
    {
        get => string.Create(CultureInfo.InvariantCulture, $"({LocalPosition.X},{LocalPosition.Y})");
        set
        {
            string[] parts = value.Split(',');
            LocalPosition = new(Read(parts[0][1..]), Read(parts[1][..^1]));
        }
    }

    /// <summary>On the tile object, in units of the world.</summary>
    public Vector2F LocalPosition { get; set; }

    public string FileName => Asset[(Asset.LastIndexOf('/') + 1)..];

    private static float Read(string number) => float.Parse(number, CultureInfo.InvariantCulture);
}

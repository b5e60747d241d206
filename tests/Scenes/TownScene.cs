using System.Globalization;
using System.Numerics;
using Engine;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>Everything that can be built, on its highest level, in rows between streets.</summary>
public class TownScene : TestScene
{
    private const int RowDepth = 5, RowLength = 24;

    protected virtual int HighestLevel => 8;

    protected override void Build()
    {
        var town = new SceneObject("town");
        Lay(town);
        var (x, row) = (0, 0);
        foreach (string name in Looks())
        {
            var thing = Blueprint.Create($"Tiles/Objects/{name}", town);
            // From the lower corner of the footprint to its middle.
            var middle = thing.Get<SpriteRenderer>()!.Offset;
            int width = (int)(2 * middle.Y - middle.X), depth = (int)(2 * middle.Y + middle.X);
            if (x + width > RowLength)
                (x, row) = (0, row + 1);
            x += width;
            thing.Transform.LocalPosition = Playfield.ToWorld(x, -row * RowDepth) + new Vector3(0, 0, (depth - width) * 5);
        }
        for (int z = 1; z >= -(row + 1) * RowDepth; z--)
        {
            for (int at = 1; at <= RowLength; at++)
            {
                if (IsPaved(z))
                    Pave(town, at, z);
            }
        }

        var camera = new SceneObject("camera");
        camera.Transform.LocalPosition = Playfield.ToWorld(RowLength / 2f, -row * RowDepth / 2f) with { Z = -20 } + new Vector3(0, 2, 0);
        camera.Add<Camera>().Size = 18;
    }

    /// <summary>An empty lawn and a camera, for scenes of what stands in the world.</summary>
    internal static void OpenLawn()
    {
        Lay(new SceneObject("ground"));
        var camera = new SceneObject("camera");
        camera.Transform.LocalPosition = new Vector3(0, 1, -20);
        camera.Add<Camera>().Size = 8;
    }

    private static bool IsPaved(int z) => (z % RowDepth + RowDepth) % RowDepth == RowDepth - 1;

    private static void Pave(SceneObject town, int x, int z)
    {
        var tile = new SceneObject("street", town).Add<SpriteRenderer>();
        (tile.Sprite, tile.Queue) = ($"cobble01_{Streets.Number((_, dz) => IsPaved(z + dz))}", 2800);
        tile.Transform.LocalPosition = Playfield.Middle(x, z);
    }

    /// <summary>The best look of each asset up to the highest level.</summary>
    private IEnumerable<string> Looks() =>
        from alias in Assets.Aliases<SceneObject>()
        where alias.StartsWith("Tiles/Objects/", StringComparison.Ordinal) && alias.Contains("_level", StringComparison.Ordinal)
            && !alias.Contains("site_", StringComparison.Ordinal)
        let words = Path.GetFileName(alias).Split("_level")
        let level = int.Parse(words[1], CultureInfo.InvariantCulture)
        where level <= HighestLevel
        group level by words[0] into levels
        select $"{levels.Key}_level{levels.Max()}";

    private static void Lay(SceneObject town)
    {
        var lawn = new SceneObject("lawn", town).Add<MeshRenderer>();
        lawn.Mesh = Mesh.Quad(new Rect(-80, -80, 80, 80), new Rect(-5, -10, 5, 10));
        lawn.Material = new Material { Queue = 2700, Texture = Assets.Get<Texture>("ground-grass") };
    }
}

using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Sea, lawn, and the wilder green of the lost land, which fades in from tile to tile.</summary>
internal sealed class Ground : SceneScript
{
    private const int Queue = 2700;

    private static readonly Rect Sea = new(-100, -100, 100, 100);

    public static void Lay(SceneObject island)
    {
        var water = Mesh.Quad(Sea, Sea);
        water.UV = [.. water.Vertices.Select(GroundMesh.PictureAt)];
        Add("water", water, Queue).Object.Add<Ground>();
        Add("grass", Cover((_, _) => 1), Queue + 1);
        Add("moss", Cover(Lost), Queue + 2);

        MeshRenderer Add(string name, Mesh mesh, int queue)
        {
            var layer = new SceneObject(name, island).Add<MeshRenderer>();
            layer.Mesh = mesh;
            layer.Material = new Material { Queue = queue, Texture = Assets.Get<Texture>($"ground-{name}") };
            return layer;
        }
    }

    /// <summary>The sea drifts.</summary>
    protected override void OnUpdate() =>
        Object.Get<MeshRenderer>()!.Material.Offset = new Vector2(MathF.Sin((float)Time.Now * 0.4f), (float)Time.Now * 0.1f) / 20;

    private static Mesh Cover(Func<int, int, float> strength) =>
        GroundMesh.Cover(new(IslandMap.Inland, -IslandMap.Shore, IslandMap.Shore, -IslandMap.Inland), IslandMap.IsLand, strength);

    /// <summary>How many of the four tiles around a corner are lost.</summary>
    private static float Lost(int x, int z) => Enumerable.Range(0, 4).Count(i => IslandMap.IsLost(x + i % 2, z - i / 2)) / 4f;
}

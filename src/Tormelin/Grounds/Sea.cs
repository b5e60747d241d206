using System.Numerics;

namespace Tormelin;

/// <summary>Water that drifts, with light shallows along the coast.</summary>
internal sealed class Sea : SceneScript
{
    // Behind all land.
    private const int Queue = 2700;

    // As far as the camera can look, and a little more.
    private static readonly Rect Reach = new(-80, -95, 85, 25);

    private MeshRenderer[] layers = [];

    public static void Lay()
    {
        var sea = new SceneObject("sea");
        var whole = Mesh.Quad(Reach, Reach);
        whole.UV = [.. whole.Vertices.Select(GroundMesh.PictureAt)];
        Add("water", whole, glows: false);
        // Seen from the land, only the far coast has water at its foot.
        Add("shallows", GroundMesh.Cover(Coast.Bounds.Grow(5), (x, z) => !Coast.IsLand(x, z), Lightness), glows: true);
        sea.Add<Sea>();
        Boat.LaunchAll(sea);

        void Add(string name, Mesh mesh, bool glows)
        {
            var layer = new SceneObject(name, sea).Add<MeshRenderer>();
            layer.Mesh = mesh;
            layer.Material = new Material { Queue = Queue, Texture = Assets.Get<Texture>("ground-water"), Glows = glows };
        }
    }

    protected override void OnStart() => layers = [.. Object.GetAllBelow<MeshRenderer>()];

    protected override void OnUpdate()
    {
        var drift = new Vector2(MathF.Sin((float)Time.Now * 0.4f), (float)Time.Now * 0.1f % 20) / 20;
        foreach (var layer in layers)
            layer.Material.Offset = drift;
    }

    private static float Lightness(int x, int z)
    {
        for (int distance = 0; distance < 4; distance++)
        {
            for (int i = -distance; i <= distance; i++)
            {
                if (Coast.IsLand(x + 1 + distance, z + i) || Coast.IsLand(x + i, z - 1 - distance))
                    return 0.32f - (distance * 0.08f);
            }
        }

        return 0;
    }
}

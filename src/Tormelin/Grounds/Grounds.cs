namespace Tormelin;

/// <summary>The castle grounds without what the player has built: sea, lawn, cliffs, and the mist over sleeping land.</summary>
internal sealed class Grounds
{
    private const int SeaQueue = 2700, LawnQueue = 2701, WildQueue = 2702, CliffQueue = 2790;

    private readonly Headland headland;
    private readonly SceneObject root = new("grounds");
    private readonly Dictionary<PlayfieldZoneDefinition, SceneObject> growth = [];
    private readonly MeshRenderer wild;

    public Grounds(ItemManager world)
    {
        headland = new Headland(world);
        headland.Refresh();
        Sea.Lay(root, SeaQueue);
        AddLayer("grass", LawnQueue).Mesh = Cover((_, _) => 1);
        wild = AddLayer("wild", WildQueue);
        wild.Mesh = Cover(headland.GetSleep);
        BuildCliffs();
    }

    /// <summary>Lets everything grow anew that stands on land which has just changed hands, or on all of it.</summary>
    /// <param name="taken">Tiles on which something stands.</param>
    public void Grow(HashSet<(int X, int Z)> taken)
    {
        var undergrowth = new Undergrowth(headland, taken);
        foreach (var (x, z) in Tiles())
        {
            if (headland.ZoneAt(x, z) is not { } zone)
                continue;
            if (!growth.TryGetValue(zone, out var parent))
                growth.Add(zone, parent = new SceneObject(zone.Name, root));
            undergrowth.Plant(x, z, parent);
        }
    }

    private static IEnumerable<(int X, int Z)> Tiles()
    {
        for (int x = 1 - Headland.Forest; x <= Headland.Shore; x++)
        {
            for (int z = -Headland.Shore; z < Headland.Forest; z++)
            {
                if (Headland.IsLand(x, z))
                    yield return (x, z);
            }
        }
    }

    private static Mesh Cover(Func<int, int, float> strength) =>
        GroundMesh.Cover(1 - Headland.Forest, Headland.Shore, -Headland.Shore, Headland.Forest, Headland.IsLand, strength);

    private MeshRenderer AddLayer(string name, int queue)
    {
        var layer = new SceneObject(name, root).Add<MeshRenderer>();
        layer.Material = new Material { Queue = queue, Texture = Assets.Get<Texture>($"ground-{name}") };
        return layer;
    }

    private void BuildCliffs()
    {
        foreach (var (x, z) in Tiles())
        {
            for (int side = 0; side < 2; side++)
            {
                if (Headland.IsLand(x + side, z - 1 + side))
                    continue;
                var cliff = new SceneObject("cliff", root).Add<SpriteRenderer>();
                cliff.Transform.LocalPosition = Playfield.Middle(x, z);
                (cliff.Sprite, cliff.Queue) = ($"cliff-{side}-{(x - z) % 3}", CliffQueue);
            }
        }
    }
}

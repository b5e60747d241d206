using Common.Math;
using Common.Navigation;

namespace Vorn.Scenic;

/// <summary>
/// The largest net of streets as a graph. Its nodes are the tiles where a street ends, turns or branches, and the one where the
/// search began; the straight runs between them are left out.
/// </summary>
public sealed class NavigationMapStreet
{
    private static readonly (int X, int Z)[] Directions = [(-1, 0), (1, 0), (0, -1), (0, 1)];

    private readonly IEnumerable<Vector2I> streets;
    private IntRange rangeX, rangeZ;

    // By id: the nodes of the net that is kept, and the tiles of all streets.
    private Node?[] nodes = [];
    private bool[] paved = [];

    /// <summary>Of the streets that lie on the playfield; one in the storeroom still has its last place.</summary>
    public NavigationMapStreet(ItemManager itemManager)
        : this(itemManager.Streets
            .Where(street => itemManager.Playfields.First?.HasInStock(street) == true)
            .Select(street => new Vector2I(street.PositionTileX, street.PositionTileZ)))
    {
    }

    /// <param name="streets">Their tiles, x and z; read again with each <see cref="GenerateMap"/>.</param>
    public NavigationMapStreet(IEnumerable<Vector2I> streets)
    {
        this.streets = streets;
        GenerateMap();
    }

    /// <summary>Empty when there is no street.</summary>
    public Node[] Nodes { get; private set; } = [];

    /// <summary>Row by row over the rectangle around all streets: an id means nothing in another map.</summary>
    public static int CalculateId(int x, int z, IntRange rangeX, IntRange rangeZ) =>
        x - rangeX.Min + ((z - rangeZ.Min) * (rangeX.Distance + 1));

    public void GenerateMap()
    {
        var tiles = streets.ToList();
        (Nodes, nodes, paved) = ([], [], []);
        if (tiles.Count == 0)
            return;

        rangeX = new(tiles.Min(tile => tile.X), tiles.Max(tile => tile.X));
        rangeZ = new(tiles.Min(tile => tile.Y), tiles.Max(tile => tile.Y));
        paved = new bool[(rangeX.Distance + 1) * (rangeZ.Distance + 1)];
        foreach (var tile in tiles)
            paved[FindId(tile.X, tile.Y)] = true;

        bool[] remaining = [.. paved];
        var collected = new Node?[paved.Length];
        List<Node> group = [];
        foreach (var tile in tiles)
        {
            if (!Has(remaining, tile.X, tile.Y))
                continue;

            group.Clear();
            Collect(tile.X, tile.Y, remaining, collected, group);
            foreach (var node in group)
                remaining[node.Id] = false;
            // The straight runs of a net are left over and form groups too: of two equal groups the earlier is the real one.
            if (group.Count > Nodes.Length)
                Nodes = [.. group];
        }

        nodes = new Node?[paved.Length];
        foreach (var node in Nodes)
            nodes[node.Id] = node;
    }

    /// <exception cref="KeyNotFoundException">No node has this id.</exception>
    public Node GetNode(int id) => ((uint)id < nodes.Length ? nodes[id] : null) ?? throw new KeyNotFoundException($"No node {id}.");

    /// <summary>The node of this map on the tile of one from another map.</summary>
    /// <exception cref="KeyNotFoundException">That tile is no node here.</exception>
    public Node GetEquivalentNode(Node node) => GetNode(FindId(node.X, node.Z));

    public Node? FindNode(int x, int z) => FindId(x, z) is >= 0 and int id ? nodes[id] : null;

    public Node? GetNearestNode(Vector3F position) => Nodes.MinBy(node => (node.Point - position).GetLengthSquared());

    /// <summary>Whether any street lies there, also one that does not join the net.</summary>
    public bool IsPaved(int x, int z) => Has(paved, x, z);

    private int FindId(int x, int z) =>
        paved.Length > 0 && x >= rangeX.Min && x <= rangeX.Max && z >= rangeZ.Min && z <= rangeZ.Max
            ? CalculateId(x, z, rangeX, rangeZ)
            : -1;

    private bool Has(bool[] tiles, int x, int z) => FindId(x, z) is >= 0 and int id && tiles[id];

    private Node Collect(int x, int z, bool[] remaining, Node?[] collected, List<Node> group)
    {
        int id = FindId(x, z);
        if (collected[id] is { } known)
            return known;

        var node = collected[id] = new Node(id, x, z);
        group.Add(node);
        Span<int> neighbors = stackalloc int[Directions.Length];
        int count = 0;
        foreach (var (dx, dz) in Directions)
        {
            var (atX, atZ) = (x + dx, z + dz);
            if (!Has(remaining, atX, atZ))
                continue;

            while (Has(remaining, atX + dx, atZ + dz) && !Has(remaining, atX + dz, atZ + dx) && !Has(remaining, atX - dz, atZ - dx))
                (atX, atZ) = (atX + dx, atZ + dz);
            neighbors[count++] = Collect(atX, atZ, remaining, collected, group).Id;
        }

        node.Neighbors = [.. neighbors[..count]];
        return node;
    }

    /// <summary>Its neighbours lie in the order -x, +x, -z, +z.</summary>
    public sealed class Node(int id, int x, int z) : AStarNode(id)
    {
        public int X => x;

        public int Z => z;

        public Vector3F Point => new(x, 0, z);

        /// <summary>In tiles, along the two axes.</summary>
        public int DistanceTo(Node other) => Math.Abs(x - other.X) + Math.Abs(z - other.Z);

        /// <summary>One tile towards a node on the same line.</summary>
        public (int X, int Z) StepTo(Node other) => (Math.Sign(other.X - x), Math.Sign(other.Z - z));

        public override void Estimate(AStarNode target) => Estimation = DistanceTo((Node)target);

        public override int GetCost(AStarNode parent) => parent.Cost + DistanceTo((Node)parent);

        public override void SetParent(AStarNode parent) => (Parent, Cost) = (parent, GetCost(parent));
    }
}

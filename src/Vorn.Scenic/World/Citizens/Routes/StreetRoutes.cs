using Common.Math;
using Node = Vorn.Scenic.NavigationMapStreet.Node;

namespace Vorn.Scenic;

/// <summary>Random ways over one street map, for all who stroll.</summary>
public sealed class StreetRoutes
{
    private const int MostNodes = 10;

    // A corner leaves no choice, so the first step decides the whole way: all are laid out beforehand, and walking allocates nothing.
    private readonly Dictionary<int, NavigationMapPath[]> waysByNode = [];

    public StreetRoutes(NavigationMapStreet map)
    {
        Map = map;
        foreach (var node in map.Nodes)
            waysByNode.Add(node.Id, Array.ConvertAll(node.Neighbors, id => Follow(node, map.GetNode(id))));
    }

    public NavigationMapStreet Map { get; }

    /// <summary>False when no two tiles of street touch.</summary>
    public bool HasWays => Map.Nodes.Length > 1;

    /// <summary>A dead end counts as one, a corner does not.</summary>
    public static bool IsNodeCrossroad(Node node) => node.Neighbors.Length is 1 or 3 or 4;

    /// <summary>From any node to one of its neighbours, if there is any way.</summary>
    public NavigationMapPath? GenerateRandomPath()
    {
        if (!HasWays)
            return null;

        var node = Map.Nodes[Rnd.Range(0, Map.Nodes.Length)];
        return new([node, Map.GetNode(node.Neighbors[Rnd.Range(0, node.Neighbors.Length)])]);
    }

    /// <summary>On to the next crossroad; only a dead end turns the walker back.</summary>
    /// <inheritdoc cref="RandomPathHandler"/>
    public NavigationMapPath? GenerateContinueRandomPath(NavigationMapPath path, Node lastNode, Node secondLastNode)
    {
        if (path.Nodes.Length < 2 || Map.FindNode(lastNode.X, lastNode.Z) is not { Neighbors.Length: > 0 } last)
            return null;

        var ways = waysByNode[last.Id];
        NavigationMapPath way;
        do
            way = ways[Rnd.Range(0, ways.Length)];
        while (ways.Length > 1 && last.StepTo(way.Nodes[1]) == last.StepTo(secondLastNode));
        return way;
    }

    /// <summary>
    /// For a walker on a path of an older map: from where he is straight on to the next node, or else back to the last one.
    /// </summary>
    /// <returns>None when the tile under his feet is gone or has left the net.</returns>
    public (NavigationMapPath Path, float Delta)? FindWayOn(NavigationMapPath path, float delta)
    {
        var (at, heading) = (path.Points.LerpPoint(delta), path.Points.LerpDirection(delta));
        if (!HasWays || !Map.IsPaved((int)MathF.Round(at.X), (int)MathF.Round(at.Z)))
            return null;

        var (dx, dz) = (Math.Sign(heading.X), Math.Sign(heading.Z));
        return FindStraightWay(at, dx, dz) ?? FindStraightWay(at, -dx, -dz);
    }

    private static int NextTile(float at, int step) => (int)(step > 0 ? MathF.Ceiling(at) : MathF.Floor(at));

    private (NavigationMapPath, float)? FindStraightWay(Vector3F at, int dx, int dz)
    {
        var (x, z) = (NextTile(at.X, dx), NextTile(at.Z, dz));
        // The way begins on the tile behind the walker, which need not be a node.
        var start = new Node(-1, x - dx, z - dz);
        for (; Map.IsPaved(x, z); (x, z) = (x + dx, z + dz))
        {
            if (Map.FindNode(x, z) is { } node)
                return (new([start, node]), (at - start.Point).GetLength() / start.DistanceTo(node));
        }

        return null;
    }

    private NavigationMapPath Follow(Node first, Node second)
    {
        List<Node> way = [first, second];
        while (way.Count < MostNodes && !IsNodeCrossroad(way[^1]))
        {
            var corner = way[^1];
            var next = Map.GetNode(corner.Neighbors[0]);
            way.Add(corner.StepTo(next) == corner.StepTo(way[^2]) ? Map.GetNode(corner.Neighbors[1]) : next);
        }

        return new([.. way]);
    }
}

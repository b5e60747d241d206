using Common.Math;
using Node = Vorn.Scenic.NavigationMapStreet.Node;

namespace Vorn.Scenic;

/// <summary>A way from node to node of the street map. Amounts are shares of its length, from 0 to 1.</summary>
public sealed class NavigationMapPath
{
    private readonly int[] distances;

    public NavigationMapPath(Node[] nodes)
    {
        Nodes = nodes;
        Points = new(Array.ConvertAll(nodes, node => node.Point));
        distances = new int[nodes.Length - 1];
        for (int i = 0; i < distances.Length; i++)
            Length += distances[i] = nodes[i].DistanceTo(nodes[i + 1]);
    }

    public Node[] Nodes { get; }

    /// <summary>The tiles of the nodes.</summary>
    public Vector3FList Points { get; }

    /// <summary>In tiles.</summary>
    public int Length { get; }

    /// <summary>Of the node that was passed last.</summary>
    public int LerpNodeIndex(float amount)
    {
        float walked = Math.Clamp(amount, 0, 1) * Length;
        for (int i = 0, sum = 0; i < distances.Length; i++)
        {
            sum += distances[i];
            if (walked < sum)
                return i;
        }

        return Nodes.Length - 1;
    }

    public Node LerpNode(float amount) => Nodes[LerpNodeIndex(amount)];

    /// <summary>Whether the nodes from the present segment on are all in a newer map.</summary>
    public bool IsPathValid(float amount, Node[] updatedNodes) => Nodes.Skip(LerpNodeIndex(amount))
        .All(node => Array.Exists(updatedNodes, updated => updated.X == node.X && updated.Z == node.Z));

    /// <summary>Whether the nodes are all in a newer map, and the street between them has no gap.</summary>
    public bool IsPathValid(float amount, NavigationMapStreet updatedMap)
    {
        for (int i = LerpNodeIndex(amount); i < distances.Length; i++)
        {
            var (dx, dz) = Nodes[i].StepTo(Nodes[i + 1]);
            for (int step = 1; step < distances[i]; step++)
            {
                if (!updatedMap.IsPaved(Nodes[i].X + (dx * step), Nodes[i].Z + (dz * step)))
                    return false;
            }
        }

        return IsPathValid(amount, updatedMap.Nodes);
    }
}

namespace Common.Navigation;

/// <summary>Finds paths through a graph. A search writes into the nodes, so one runs at a time.</summary>
public sealed class AStarPath(AStarNode[] nodes)
{
    private readonly Dictionary<int, AStarNode> nodesById = nodes.ToDictionary(node => node.Id);

    public AStarNode[] Nodes => nodes;

    /// <returns>The nodes from start to target, both included.</returns>
    /// <exception cref="InvalidOperationException">An end is not in the graph, or no path joins them.</exception>
    public IReadOnlyList<AStarNode> CalculatePath(AStarNode start, AStarNode target)
    {
        if (!nodesById.ContainsKey(start.Id) || !nodesById.ContainsKey(target.Id))
            throw new InvalidOperationException("Node not in list!");

        if (start.Equals(target))
            return [start, target];

        foreach (var node in nodes)
            node.Estimate(target);

        ProcessNode(start, target);

        var path = new List<AStarNode> { target };
        while (!path[^1].Equals(start))
            path.Add(path[^1].Parent!);

        path.Reverse();
        return path;
    }

    private void ProcessNode(AStarNode node, AStarNode target)
    {
        // A list and not a heap: among equally good nodes the one opened first goes on.
        var openList = new List<AStarNode> { node };
        var closedList = new HashSet<AStarNode>();
        while (true)
        {
            foreach (int id in node.Neighbors)
            {
                var neighbour = nodesById[id];
                if (closedList.Contains(neighbour))
                    continue;

                if (!openList.Contains(neighbour))
                {
                    neighbour.SetParent(node);
                    openList.Add(neighbour);
                }
                else if (neighbour.GetCost(node) < neighbour.Cost)
                {
                    neighbour.SetParent(node);
                }
            }

            openList.Remove(node);
            closedList.Add(node);
            if (node.Equals(target))
                return;

            node = openList.MinBy(open => open.EstimationOverall)
                ?? throw new InvalidOperationException("Open list is empty without target found!");
        }
    }
}

namespace Common.Navigation;

/// <summary>A place in a graph. Derived classes know distances.</summary>
public abstract class AStarNode(int id) : IEquatable<AStarNode>
{
    public int Id => id;

    /// <summary>Ids of the nodes one step away.</summary>
    public int[] Neighbors { get; set; } = [];

    /// <summary>The node before this one on the best path found so far.</summary>
    public AStarNode? Parent { get; protected set; }

    /// <summary>From the start to here.</summary>
    public int Cost { get; protected set; }

    /// <summary>From here to the target, never too high.</summary>
    public int Estimation { get; protected set; }

    public int EstimationOverall => Cost + Estimation;

    public override bool Equals(object? obj) => Equals(obj as AStarNode);

    public override int GetHashCode() => id;

    public virtual bool Equals(AStarNode? other) => other?.Id == id;

    /// <summary>Sets <see cref="Estimation"/>.</summary>
    public abstract void Estimate(AStarNode target);

    /// <summary>The cost this node would have behind that parent.</summary>
    public abstract int GetCost(AStarNode parent);

    /// <summary>Sets <see cref="Parent"/> and <see cref="Cost"/>.</summary>
    public abstract void SetParent(AStarNode parent);
}

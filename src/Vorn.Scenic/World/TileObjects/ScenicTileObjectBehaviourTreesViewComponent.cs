namespace Vorn.Scenic;

/// <summary>Knows the tree of each tile object.</summary>
public sealed class ScenicTileObjectBehaviourTreesViewComponent
{
    private readonly Dictionary<TileObjectItem, SharedComposite> sharedBehaviour = [];

    /// <exception cref="ArgumentException">The tile object has one already.</exception>
    public void AddTree(TileObjectItem item, SharedComposite executer) => sharedBehaviour.Add(item, executer);

    public void RemoveTree(TileObjectItem item) => sharedBehaviour.Remove(item);

    public bool HasTree(TileObjectItem item) => sharedBehaviour.ContainsKey(item);

    /// <summary>Runs the tile object's tree, if it has one.</summary>
    public void ApplyEvent(TileObjectItem item, object evt)
    {
        if (sharedBehaviour.TryGetValue(item, out var behaviour))
            behaviour.Run(item, evt);
    }
}

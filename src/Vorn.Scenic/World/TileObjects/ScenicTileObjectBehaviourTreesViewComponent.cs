using Common.Logging;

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
    public void ApplyEvent(TileObjectItem? item, object evt)
    {
        if (item is null)
        {
            Log.Error(
                $"{nameof(ScenicTileObjectBehaviourTreesViewComponent)}:{nameof(ApplyEvent)}",
                "Item: null. Event: {0}. Offer is: {1}.", evt.GetType().Name, (evt as ViewDestructEvent)?.Offer.ToString() ?? "null");
        }
        else if (sharedBehaviour.TryGetValue(item, out var behaviour))
        {
            behaviour.Run(item, evt);
        }
    }
}

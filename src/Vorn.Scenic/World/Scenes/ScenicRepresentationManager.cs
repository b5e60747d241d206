namespace Vorn.Scenic;

/// <summary>Knows by which display object each item of the world is shown, and tells those who wait for one.</summary>
public sealed class ScenicRepresentationManager
{
    private readonly Dictionary<RootItem, IDisplayObject?> itemRepresentations = [];
    private readonly Dictionary<RootItem, List<Action<RootItem, IDisplayObject?>>> addCallbacks = [];

    private event Action<RootItem, IDisplayObject?>? RepresentationAdded;

    private event Action<RootItem>? RepresentationRemoved;

    /// <exception cref="ArgumentException">The item has one already.</exception>
    public void AddItemRepresentation(RootItem item, IDisplayObject? representation)
    {
        itemRepresentations.Add(item, representation);
        if (addCallbacks.Remove(item, out var callbacks))
        {
            foreach (var callback in callbacks)
                callback(item, representation);
        }

        RepresentationAdded?.Invoke(item, representation);
    }

    /// <exception cref="KeyNotFoundException">The item has none.</exception>
    public IDisplayObject? RemoveItemRepresentation(RootItem item)
    {
        if (itemRepresentations[item] is not { } representation)
            return null;

        itemRepresentations.Remove(item);
        RepresentationRemoved?.Invoke(item);
        return representation;
    }

    /// <exception cref="KeyNotFoundException">The item has none: ask <see cref="ContainsItemRepresentation"/> first.</exception>
    public IDisplayObject? GetItemRepresentation(RootItem item) => itemRepresentations[item];

    public bool ContainsItemRepresentation(RootItem item) => itemRepresentations.ContainsKey(item);

    public void RegisterItemRepresentationAddedCallback(Action<RootItem, IDisplayObject?> callback) => RepresentationAdded += callback;

    public void UnregisterItemRepresentationAddedCallback(Action<RootItem, IDisplayObject?> callback) => RepresentationAdded -= callback;

    public void RegisterItemRepresentationRemovedCallback(Action<RootItem> callback) => RepresentationRemoved += callback;

    public void UnregisterItemRepresentationRemovedCallback(Action<RootItem> callback) => RepresentationRemoved -= callback;

    /// <summary>Calls back once, when the item next gets its display object.</summary>
    public void RegisterRepresentationAddCallback(RootItem item, Action<RootItem, IDisplayObject?> callback)
    {
        if (!addCallbacks.TryGetValue(item, out var callbacks))
            addCallbacks.Add(item, callbacks = []);
        callbacks.Add(callback);
    }

    public void UnregisterRepresentationAddCallback(RootItem item, Action<RootItem, IDisplayObject?> callback)
    {
        if (addCallbacks.TryGetValue(item, out var callbacks))
            callbacks.Remove(callback);
    }
}

namespace Vorn.Scenic;

/// <summary>
/// Shows small things over the playfield's items or anywhere between them. Each asset is loaded once and its copies are used
/// again. A request waits until its item is shown, and for its asset.
/// </summary>
public abstract partial class IngameObjectsViewComponent(ScenicViewProxy facade) : IScenicViewComponent
{
    private readonly Dictionary<RootItem, List<IngameObjectRequest>> waitingForItem = [];
    private readonly Dictionary<string, List<IngameObjectRequest>> waitingForAsset = [];
    private readonly Dictionary<string, IngameObjectPool?> pools = [];

    protected ScenicViewProxy Facade => facade;

    /// <summary>The thing's item has got another display object.</summary>
    public void HandleDisplayObjectChanged(RootItem parentItem, IDisplayObject displayObject)
    {
        foreach (var shown in shownObjects)
        {
            if (parentItem.Equals(shown.ParentItem))
                shown.UpdateParent(displayObject);
        }
    }

    private protected void Add(IngameObjectRequest request)
    {
        if (request.ParentItem is not { } item)
        {
            StartLoading(request);
            return;
        }

        if (!request.IsOneShot)
        {
            CancelWaiting(item, request.Id);
            if (!waitingForItem.TryGetValue(item, out var waiting))
                waitingForItem.Add(item, waiting = []);
            waiting.Add(request);
        }

        var representations = facade.RepresentationManager;
        if (representations.ContainsItemRepresentation(item) || item.IsArchived())
            StartLoading(request);
        else
            representations.RegisterRepresentationAddCallback(item, (_, _) => StartLoading(request));
    }

    /// <summary>Removes what stays over an item under this id, also if it is still on its way.</summary>
    private protected void Remove(RootItem? item, string? id)
    {
        if (item == null)
            return;
        if (shownObjects.Find(shown => shown.IsDynamic && item.Equals(shown.ParentItem) && shown.Id == id) is { } found)
            Remove(found);
        CancelWaiting(item, id);
    }

    /// <summary>Removes all that stays over an item; what goes by itself is left alone.</summary>
    private protected void RemoveAll(RootItem? item)
    {
        if (item == null)
            return;
        for (int i = shownObjects.Count - 1; i >= 0; i--)
        {
            if (shownObjects[i].IsDynamic && item.Equals(shownObjects[i].ParentItem))
                Remove(shownObjects[i]);
        }

        if (waitingForItem.Remove(item, out var waiting))
            waiting.ForEach(request => request.Cancel());
    }

    private void CancelWaiting(RootItem item, string? id)
    {
        if (!waitingForItem.TryGetValue(item, out var waiting))
            return;
        foreach (var request in waiting.FindAll(request => request.Id == id))
        {
            request.Cancel();
            waiting.Remove(request);
        }
    }

    private void StartLoading(IngameObjectRequest request)
    {
        if (pools.ContainsKey(request.Asset))
        {
            Show(request);
            return;
        }

        if (waitingForAsset.TryGetValue(request.Asset, out var waiting))
        {
            waiting.Add(request);
            return;
        }

        waitingForAsset.Add(request.Asset, waiting = [request]);
        facade.ResourceManager.QueueExquisite<SceneObject>(request.Asset, loaded =>
        {
            // What does not exist is asked for once; the queue has told the log about it.
            if (loaded.TryGetValue(request.Asset, out var blueprint))
                ScenicUIBuilder.GetStaticInstance(facade.ResourceManager).LoadAll(blueprint, _ => Serve(new(Place(blueprint))));
            else
                Serve(null);
        });

        void Serve(IngameObjectPool? pool)
        {
            pools.Add(request.Asset, pool);
            waitingForAsset.Remove(request.Asset);
            waiting.ForEach(Show);
        }
    }

    private void Show(IngameObjectRequest request)
    {
        if (!request.IsValid)
            return;

        IDisplayObject? parent = null;
        if (request.ParentItem is { } item)
        {
            if (waitingForItem.TryGetValue(item, out var waiting))
                waiting.Remove(request);
            bool isArchived = item.IsArchived();
            if (!isArchived && facade.RepresentationManager.ContainsItemRepresentation(item))
                parent = facade.RepresentationManager.GetItemRepresentation(item);
            if (parent == null && !(request.IsOneShot && isArchived))
                return;
        }

        if (pools[request.Asset] is { } pool)
            Show(request, pool, parent);
    }
}

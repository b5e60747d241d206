using static Vorn.Model.ItemManager;

namespace Vorn.Scenic;

/// <summary>
/// Collects what changes in the world after a full save, so that the saves that follow are small. It is made while the
/// world of the full save is captured, behind the player's lock.
/// </summary>
public sealed class ProgressAdopter : IDisposable
{
    /// <summary>Each with its bytes, or none if it has changed since they were written.</summary>
    private readonly Dictionary<RootItem, byte[]?> changedOrAddedItems = [];

    private readonly HashSet<uint> removedItems = [];
    private readonly ProgressProtobufSerializer serializer = new();
    private readonly ItemManager itemManager;
    private readonly Lock syncRoot = new();

    public ProgressAdopter(ItemManager itemManager)
    {
        this.itemManager = itemManager;
        itemManager.RegisterEventCallback(HandleEvent);
    }

    /// <summary>Digest of the full save; absent until it is written.</summary>
    public string? BaseHash { get; internal set; }

    /// <summary>The full save failed or is gone, so that changes alone are worth nothing.</summary>
    public bool HasLostBase { get; internal set; }

    public void Dispose() => itemManager.UnregisterEventCallback(HandleEvent);

    /// <summary>
    /// Everything since the full save, not only since the last call. The player's lock is held meanwhile, so only what has
    /// changed since the last call is written anew.
    /// </summary>
    public void GetLists(out Dictionary<uint, List<byte[]>> changed, out uint[] removed)
    {
        var groups = itemManager.Groups.ToDictionary(group => group.EntityType, group => group.Id);
        changed = [];
        lock (syncRoot)
        {
            removed = [.. removedItems];
            foreach (var (item, bytes) in changedOrAddedItems)
            {
                // Some items are announced and then merged into others.
                if (item.Scope != Scope.Permanent || !ReferenceEquals(itemManager.Roots[item.Id], item))
                    continue;
                uint group = groups[item.GetType()];
                if (!changed.TryGetValue(group, out var list))
                    changed.Add(group, list = []);
                list.Add(bytes ?? (changedOrAddedItems[item] = serializer.Serialize(item)));
            }
        }
    }

    private void HandleEvent(Event eventType, NotifyEventArgs args)
    {
        var item = args.SourceItem;
        if (item.Persistence is PersistenceType.NotPersistent or PersistenceType.Root)
            return;

        lock (syncRoot)
        {
            if (eventType == Event.RemovedEntry)
            {
                // The full save may hold the item, whether it has changed since or not.
                changedOrAddedItems.Remove(item);
                removedItems.Add(item.Id);
                return;
            }

            if (eventType == Event.AddEntry)
            {
                removedItems.Remove(item.Id);
                changedOrAddedItems.Remove(item); // another object may have had the same id
            }

            if (!removedItems.Contains(item.Id))
                changedOrAddedItems[item] = null;
        }
    }
}

using Common.Collection;
using static Vorn.Model.ItemManager;

namespace Vorn.Model;

// Items enter and leave the world here. Those of another world are left alone.
public sealed partial class PlayerProxy
{
    private readonly EnhancedHashSet<RootItem> expirationCandidates = [];

    public T? Create<T>()
        where T : RootItem => itemManager.Create<T>();

    public T? Create<T>(EntityDefinitionBase definition)
        where T : RootItem => itemManager.Create<T>(definition);

    public T Clone<T>(T source)
        where T : RootItem => itemManager.Clone(source);

    /// <summary>Fills stored members from a text; an item's ids always stay.</summary>
    public void MergeWithJson(EntityItemBase item, string json)
    {
        if (IsOwn(item))
            itemManager.MergeWithJson(item, json);
    }

    public void Remove(RootItem item)
    {
        if (IsOwn(item))
            itemManager.Remove(item);
    }

    /// <summary>The delay postpones the stamp, not the archiving.</summary>
    public void Archive(RootItem item, int delaySeconds = 0)
    {
        if (!IsOwn(item))
            return;

        item.Archived = itemManager.CurrentTick + (Math.Max(0, delaySeconds) * TimeSpan.TicksPerSecond);
        itemManager.Archive(item);
    }

    public void RemoveOrArchive(RootItem item)
    {
        if (item.Scope != Scope.Permanent || item.Persistence != PersistenceType.Archivable)
            Remove(item);
        else
            Archive(item);
    }

    /// <summary>Resources never expire; a tick below 1 means now.</summary>
    public void Expire(RootItem? item, long expirationTick)
    {
        if (item is not null and not ResourceItem)
            item.Expired = expirationTick < 1 ? itemManager.CurrentTick : expirationTick;
    }

    /// <summary>Expired items are found again until they leave the world.</summary>
    public bool TryGetExpiredItems(out IReadOnlyList<RootItem> collection)
    {
        List<RootItem>? expired = null;
        lock (expirationCandidates)
        {
            foreach (var item in expirationCandidates)
            {
                if (item.Expired <= itemManager.CurrentTick)
                    (expired ??= []).Add(item);
            }
        }

        collection = expired ?? (IReadOnlyList<RootItem>)[];
        return expired is not null;
    }

    /// <summary>Called when a loaded world has been committed.</summary>
    public void OnProgressLoaded()
    {
        foreach (var item in itemManager.Roots)
            WatchExpiry(Event.AddEntry, item);
    }

    private bool IsOwn(EntityItemBase item) => ReferenceEquals(item.Manager, itemManager);

    private void WatchExpiry(Event eventType, RootItem item)
    {
        bool expires = item.Expired > 0 && !item.IsArchived() && item is not ResourceItem;
        lock (expirationCandidates)
        {
            if (expires && eventType is Event.UpdatedValue or Event.AddEntry)
                expirationCandidates.Add(item);
            else
                expirationCandidates.Remove(item);
        }
    }
}

using System.Runtime.InteropServices;

namespace Vorn.Model;

/// <summary>
/// What a group, or its items of one definition, shows of itself. Changes are queued; a commit makes them due, and the
/// next read builds new lists. Lists once handed out never change.
/// </summary>
internal sealed class ItemGroupView<T>(Lock gate)
    where T : RootItem
{
    private readonly List<T> added = [];
    private readonly HashSet<T> removed = [];
    private T[] live = [];
    private T[] all = [];
    private bool hasNewlyArchived;
    private volatile State state;

    private enum State
    {
        Clean,

        /// <summary>Changes wait for a commit.</summary>
        Touched,

        /// <summary>The next read takes the changes over.</summary>
        Due,
    }

    public ImmutableArray<T> Live
    {
        get
        {
            Refresh();
            return ImmutableCollectionsMarshal.AsImmutableArray(live);
        }
    }

    /// <summary>Archived items, then live ones.</summary>
    public ImmutableArray<T> All
    {
        get
        {
            Refresh();
            return ImmutableCollectionsMarshal.AsImmutableArray(all);
        }
    }

    public T? First
    {
        get
        {
            var items = Live;
            return items.IsEmpty ? null : items[0];
        }
    }

    /// <summary>True for the first change since the last commit.</summary>
    public bool Queue(T item, ItemGroupChange change)
    {
        if (change == ItemGroupChange.Added)
            added.Add(item);
        else if (change == ItemGroupChange.Removed)
            removed.Add(item);
        else
            hasNewlyArchived = true;

        if (state != State.Clean)
            return false;

        state = State.Touched;
        return true;
    }

    public void Commit()
    {
        if (state == State.Touched)
            state = State.Due;
    }

    private void Refresh()
    {
        if (state != State.Due)
            return;

        lock (gate)
        {
            if (state != State.Due)
                return;

            if (removed.Count == 0 && !hasNewlyArchived && !added.Exists(item => item.IsArchived()))
                Append();
            else
                Rebuild();

            added.Clear();
            removed.Clear();
            hasNewlyArchived = false;
            state = State.Clean;
        }
    }

    private void Append()
    {
        bool isWithoutArchive = ReferenceEquals(live, all);
        live = [.. live, .. added];
        all = isWithoutArchive ? live : [.. all, .. added];
    }

    private void Rebuild()
    {
        var kept = all.Concat(added).Where(item => !removed.Contains(item)).ToLookup(item => item.IsArchived());
        live = [.. kept[false]];
        all = kept.Contains(true) ? [.. kept[true], .. live] : live;
    }
}

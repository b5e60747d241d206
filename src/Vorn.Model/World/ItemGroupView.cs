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
    private readonly List<T> archived = [];
    private readonly HashSet<T> removed = [];
    private T[] live = [];
    private T[]? all;
    private volatile State state;

    private enum State
    {
        Clean,

        /// <summary>Changes wait for a commit.</summary>
        Touched,

        /// <summary>The next read takes the changes over.</summary>
        Due,
    }

    public ImmutableArray<T> EntriesWithoutArchived
    {
        get
        {
            Refresh();
            return ImmutableCollectionsMarshal.AsImmutableArray(live);
        }
    }

    /// <summary>
    /// Archived items, then live ones. An archive only grows, to many times the living world, so this list is not built
    /// before somebody asks for it.
    /// </summary>
    public ImmutableArray<T> EntriesWithArchived
    {
        get
        {
            Refresh();
            if (all is { } current)
                return ImmutableCollectionsMarshal.AsImmutableArray(current);

            lock (gate)
                return ImmutableCollectionsMarshal.AsImmutableArray(all = archived.Count == 0 ? live : [.. archived, .. live]);
        }
    }

    public T? First
    {
        get
        {
            var items = EntriesWithoutArchived;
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

            if (removed.Count > 0)
                archived.RemoveAll(removed.Contains);

            var living = new List<T>(live.Length + added.Count);
            foreach (var item in live.Concat(added))
            {
                if (removed.Count == 0 || !removed.Contains(item))
                    (item.IsArchived() ? archived : living).Add(item);
            }

            live = [.. living];
            all = null;
            added.Clear();
            removed.Clear();
            state = State.Clean;
        }
    }
}

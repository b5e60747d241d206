namespace Vorn.Scenic;

/// <remarks>Which visits are in the castle being played, and how it compares with that of another computer.</remarks>
public sealed partial class ProgressManager
{
    private readonly Lock historySyncRoot = new();
    private ProgressHistory history = new();
    private ProgressHistory? givenUp;

    /// <summary>How the castle stood when the last visit was noted; absent until the first save after loading.</summary>
    private long? notedState;

    /// <summary>What is done from now on belongs to the visit that was noted last.</summary>
    private bool isVisitNoted;

    /// <summary>The same castle was played on here and on another computer, and only the player knows which one he wants.</summary>
    public bool HasTwoCastles() => GetBoth() is var (mine, copy) && !mine.Settles(copy) && !copy.Follows(mine);

    /// <summary>What was played in the copy is in this castle too, or given up.</summary>
    public bool IsSettled(ProgressMeta copy)
    {
        lock (historySyncRoot)
            return history.Settles(copy.History);
    }

    /// <summary>The player keeps his castle although another store's is further on: the next start shall not take that one.</summary>
    public void Outrank(ProgressMeta other)
    {
        if (other.History.IsEmpty)
            progressList.Outrank(other);
        lock (historySyncRoot)
            givenUp = other.History;
    }

    /// <summary>A castle that was simply played on comes first, whatever the experience and the clocks say.</summary>
    private void PutFollowerFirst()
    {
        if (GetBoth() is var (mine, copy) && mine.Settles(copy) != copy.Follows(mine))
            progressList.PutFirst(GetIoHandler(mine.Settles(copy) ? ProgressSource.Local : ProgressSource.Cloud));
    }

    private (ProgressHistory Mine, ProgressHistory Copy)? GetBoth() =>
        GetLatest(ProgressSource.Local)?.History is { IsEmpty: false } mine
        && GetLatest(ProgressSource.Cloud)?.History is { IsEmpty: false } copy
            ? (mine, copy)
            : null;

    private void BeginHistory(ProgressHistory loaded)
    {
        lock (historySyncRoot)
            (history, notedState, isVisitNoted) = (loaded, null, false);
    }

    /// <summary>
    /// Other once the player has earned, paid, built or moved something; the same as long as he only looks in. Gems and goods
    /// don't count: they may come by themselves when a building ends.
    /// </summary>
    private static long GetState(ItemManager world)
    {
        long earned = HashCode.Combine(
            world.Resources.GetStock(KnownIds.Experience), world.Resources.GetStock(KnownIds.SoftCurrency));
        return world.TileObjects.GetSnapshot().Aggregate(earned, static (state, thing) =>
            state + HashCode.Combine(thing.Id, thing.PositionTileX, thing.PositionTileZ, thing.Rotation));
    }

    /// <summary>The caller holds the player's lock, so that the saves are noted in the order in which they were captured.</summary>
    private ProgressHistory NoteVisit(ItemManager world, ProgressSource target)
    {
        long state = GetState(world);
        lock (historySyncRoot)
        {
            // Another computer may go on from what leaves this one, so it differs from all that is saved before and after.
            bool leaves = target != ProgressSource.Local;
            notedState ??= state;
            if (state != notedState && (leaves || !isVisitNoted))
                (history, notedState, isVisitNoted) = (history.AddVisit(), state, true);
            isVisitNoted &= !leaves;
            if (givenUp is not null)
                (history, givenUp) = (history.GiveUp(givenUp), null);
            return history;
        }
    }
}

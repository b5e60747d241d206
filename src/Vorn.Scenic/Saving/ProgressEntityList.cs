using System.Collections.Immutable;

namespace Vorn.Scenic;

/// <summary>All known saves, the best one first. Once a world is loaded, that is the one being played.</summary>
/// <param name="lastId">The number of the last save, which may be gone. None is given twice.</param>
internal sealed class ProgressEntityList(ProgressConfig config, TimeProvider clock, long lastId = 1)
{
    private readonly Lock syncRoot = new();
    private ImmutableArray<ProgressEntity> entries = [];
    private long highestId = Math.Max(lastId, 1);
    private long latestTicks;
    private long lowestValue;

    public ImmutableArray<ProgressEntity> Entries
    {
        get
        {
            lock (syncRoot)
                return entries;
        }
    }

    /// <summary>Among equals a new one comes before those already known.</summary>
    public void Append(IEnumerable<ProgressEntity> fetched)
    {
        lock (syncRoot)
        {
            entries =
            [
                .. fetched.Concat(entries)
                    .OrderByDescending(save => save.Meta.Value)
                    .ThenBy(save => save.Meta.History.IsEmpty) // where nothing was done, nothing is lost
                    .ThenByDescending(save => save.Meta.Ticks)
                    .ThenByDescending(save => save.Meta.Id),
            ];
            foreach (var save in entries)
            {
                highestId = Math.Max(highestId, save.Meta.Id);
                latestTicks = Math.Max(latestTicks, save.Meta.Ticks);
            }
        }
    }

    /// <summary>The best save of this store comes before those of the others.</summary>
    public void PutFirst(IProgressIO store)
    {
        lock (syncRoot)
        {
            var best = entries.First(save => save.Handler == store);
            entries = [best, .. entries.Remove(best)];
        }
    }

    /// <summary>What is saved from now on comes before this save.</summary>
    public void Outrank(ProgressMeta other)
    {
        lock (syncRoot)
            (lowestValue, latestTicks) = (Math.Max(lowestValue, other.Value), Math.Max(latestTicks, other.Ticks));
    }

    /// <summary>
    /// A save is never behind the one it follows, although a clock can be set back and a player can lose experience:
    /// else the next start would prefer the older one.
    /// </summary>
    public ProgressMeta CreateMeta(long value, string? privateOwner, ProgressHistory history)
    {
        lock (syncRoot)
        {
            value = Math.Max(Math.Max(value, lowestValue), entries is [var current, ..] ? current.Meta.Value : 0);
            var meta = CreateMetaOfOther(value, history);
            meta.PrivateOwner = privateOwner;
            return meta;
        }
    }

    /// <summary>The head of a save that takes the place of the others and follows none of them.</summary>
    public ProgressMeta CreateMetaOfOther(long value, ProgressHistory history)
    {
        lock (syncRoot)
        {
            latestTicks = Math.Max(latestTicks + 1, clock.GetUtcNow().UtcTicks);
            return new()
            {
                Id = ++highestId,
                SerializationType = ProgressManager.TargetType,
                Value = value,
                Ticks = latestTicks,
                VersionCode = config.VersionCode,
                History = history,
            };
        }
    }

    public void SetLatest(ProgressEntity save, bool replacesFirst)
    {
        lock (syncRoot)
            entries = [save, .. entries.Skip(replacesFirst ? 1 : 0).Take(config.Rotations - 1)];
    }

    public void Remove(IReadOnlyCollection<ProgressEntity> saves)
    {
        lock (syncRoot)
            entries = entries.RemoveRange(saves);
    }
}

using Common.Logging;

namespace Vorn.Model;

public sealed partial class ItemManager
{
    private readonly Lock entryLock = new();
    private readonly HashSet<uint> idsPool = [];
    private uint lowestFreeId = 1;

    /// <summary>Ids are never given back.</summary>
    public void RegisterId(uint id)
    {
        lock (entryLock)
            idsPool.Add(id);
    }

    /// <summary>
    /// The preferred id when it is free (the first item of a definition is called like it), else the lowest free one.
    /// </summary>
    public uint GetNextId(uint preferred)
    {
        lock (entryLock)
        {
            if (preferred != 0 && !idsPool.Contains(preferred))
                return preferred;
            if (idsPool.Count == int.MaxValue)
                throw new OverflowException("Item count reached limit no free id available!");

            while (idsPool.Contains(lowestFreeId))
                lowestFreeId = checked(lowestFreeId + 1);

            uint candidate = lowestFreeId;
            while (idsPool.Contains(candidate) || HasLeftover(candidate))
                candidate = checked(candidate + 1);

            idsPool.Add(candidate);
            return candidate;
        }
    }

    // A record that still names a free id as its source would be paid to the wrong item.
    private bool HasLeftover(uint id) =>
        HasLeftover(Rewards, reward => reward.RewardSourceItemId == id, id, "reward")
        || HasLeftover(Charges, charge => charge.ChargeSourceItemId == id, id, "charge");

    private static bool HasLeftover<T>(ItemGroup<T> group, Func<T, bool> namesId, uint id, string kind)
        where T : RootItem
    {
        if (group.GetSnapshot().FirstOrDefault(namesId) is not { } leftover)
            return false;

        Log.Severe("ItemManager", "Broken dependency found: itemid({0}) " + kind + "({1}).", id, leftover);
        group.TryToRemove(leftover.Id);
        return true;
    }
}

/*
 * Answers whether a requirement holds: a total over the observed items must lie within the bounds,
 * and then the sub-requirements are asked. IsFulfilled takes the total from GetPropertyTotal,
 * which computes it anew only when the world, its change count or the start time differs.
 * ComputeTotal either counts the items or adds up one of their properties. The kept total and the
 * guard flags live on the definition, so all who ask it share them.
 */
using Common.Logging;

namespace Vorn.Model;

// Quests ask their requirements many times a second, while the world seldom changes: the last total is kept until then.
public partial class RequirementDefinition
{
    /// <summary>
    /// Null until the first total is kept, so the first question always computes. Only one total is
    /// kept: asking in turn with two start times computes each time.
    /// </summary>
    private ItemManager? lastWorld;
    private long lastChangeCount;
    private long lastStartTime;
    private long lastTotal;
    private bool isAsking;
    private bool isCounting;
    /// <summary>
    /// Set when ObservePropertyId names no known property, and not cleared again; later calls of
    /// IsFulfilled then return false at once.
    /// </summary>
    private bool hasUnknownProperty;
    private bool hasLoggedMismatch;

    /// <summary>
    /// <paramref name="questStartTime"/> reaches the tasks that count from the start of their quest on; everything else
    /// counts all history.
    /// </summary>
    public bool IsFulfilled(ItemManager itemManager, long questStartTime = long.MinValue)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        if (hasUnknownProperty)
            return false;

        // Counting running quests asks their conditions, maybe this one: it must not keep them from being counted.
        if (isCounting)
            return true;

        // Both bounds are inclusive: with a minimum of 3 and a maximum of 5, totals of 3 and 5
        // pass.
        long total = GetPropertyTotal(itemManager, GetStartTime(questStartTime));
        if (total < ObserveMinimumAmount || total > ObserveMaximumAmount)
            return false;

        return SubRequirements.IsEmpty || AskSubRequirements(itemManager, questStartTime);
    }

    /// <summary>What is counted against the bounds; of time stamps only those from the start time on.</summary>
    public long GetPropertyTotal(ItemManager itemManager, long startTime = long.MinValue)
    {
        if (lastWorld != itemManager || lastChangeCount != itemManager.ChangeCount || lastStartTime != startTime)
        {
            // The total comes before its keys, so a computation that throws leaves the previous
            // total and keys as they were.
            lastTotal = ComputeTotal(itemManager, startTime);
            lastWorld = itemManager;
            lastChangeCount = itemManager.ChangeCount;
            lastStartTime = startTime;
        }

        return lastTotal;
    }

    /// <summary>Whether the number of such items matters, and not only what their counters add up to.</summary>
    public bool CountsItemsOf(RootDefinition definition) =>
        ObservedProperty.Find((Property)ObservePropertyId) is not { IsSum: true }
        && (ObserveDefinitionsIds.Contains(definition.Id)
            || ObserveGroupIds.Any(group => Manager!.GetGroup(group)?.Find(definition.Id) is not null));

    /// <summary>
    /// Ignores the quest's start unless a subclass overrides it, so quests with different start
    /// times share one kept total.
    /// </summary>
    private protected virtual long GetStartTime(long questStartTime) => long.MinValue;

    private bool AskSubRequirements(ItemManager itemManager, long questStartTime)
    {
        // One that waits for itself would ask for ever.
        if (isAsking)
            return false;

        isAsking = true;
        try
        {
            // Stops at the first answer that decides. With the or-condition one true gives true;
            // without it one false gives false. If none decides, the opposite is returned: true,
            // true without the or-condition ends in true.
            foreach (var requirement in SubRequirements)
            {
                if (requirement.IsFulfilled(itemManager, questStartTime) == SubRequirementsOrCondition)
                    return SubRequirementsOrCondition;
            }

            return !SubRequirementsOrCondition;
        }
        finally
        {
            // Reset even when a sub-requirement throws, or the requirement would answer false from
            // then on.
            isAsking = false;
        }
    }

    private long ComputeTotal(ItemManager itemManager, long startTime)
    {
        if (Family == Family.TaskOffer)
            return 0;
        // Nothing is observed, so the lowest value passes the default minimum and the
        // sub-requirements alone decide; any higher minimum fails.
        if (ObserveGroupIds.Length == 0 && ObserveDefinitions.IsEmpty)
            return long.MinValue;

        isCounting = true;
        try
        {
            return ObservePropertyId == 0 ? CountItems(itemManager) : AddUpProperty(itemManager, startTime);
        }
        finally
        {
            isCounting = false;
        }
    }

    /// <summary>
    /// Definitions add their stock and groups the number of their entries: a stock of 30 and a
    /// group of 4 give 34.
    /// </summary>
    private long CountItems(ItemManager itemManager)
    {
        // Without filters the delegate stays null, and a group's own count is used instead of
        // walking its entries.
        Func<RootItem, bool>? filter =
            ObserveFilterFamilyIds.Length > 0 || !ObserveFilterInsideRepositories.IsEmpty ? PassesFilters : null;
        long total = 0;
        foreach (var definition in ObserveDefinitions)
            total += itemManager.GetDefinitionTotalStockAmount(definition, true, filter);

        foreach (uint groupId in ObserveGroupIds)
        {
            if (itemManager.GetGroup(groupId) is { } group)
                total += filter is null ? group.Count : group.GetAllEntries(ObserveExplicit).Count(filter);
        }

        return total;
    }

    private long AddUpProperty(ItemManager itemManager, long startTime)
    {
        if (ObservedProperty.Find((Property)ObservePropertyId) is not { } property)
        {
            hasUnknownProperty = true;
            return 0;
        }

        long total = 0;
        foreach (var definition in ObserveDefinitions)
        {
            foreach (var item in itemManager.Roots.GetEntriesByDefinition(definition.Id, true))
                total += Read(item);
        }

        // A group that the world does not have adds nothing. An item found through both a
        // definition and a group is added twice.
        foreach (uint groupId in ObserveGroupIds)
        {
            foreach (var item in itemManager.GetGroup(groupId)?.GetAllEntries(ObserveExplicit) ?? [])
                total += Read(item);
        }

        return total;

        long Read(RootItem item)
        {
            if (!PassesFilters(item))
                return 0;
            if (property.Read(item, startTime) is { } value)
                return value;

            // A missing value counts as 0 and is logged once per definition, as the question may
            // be repeated very often.
            if (!hasLoggedMismatch)
                Log.Error("Requirement", "{0} asks for {1}, which {2} does not have.", this, ObservePropertyId, item);
            hasLoggedMismatch = true;
            return 0;
        }
    }

    /// <summary>
    /// Both filters must pass, and an empty one lets everything through. An item without a
    /// definition fails a family filter.
    /// </summary>
    private bool PassesFilters(RootItem item) =>
        (ObserveFilterInsideRepositories.IsEmpty || IsInsideRepository(item))
        && (ObserveFilterFamilyIds.Length == 0
            || (item.Definition is { } definition && ObserveFilterFamilyIds.Contains(definition.Family)));

    private bool IsInsideRepository(RootItem item)
    {
        foreach (var repository in item.Manager!.Repositories.GetSnapshot())
        {
            if (ObserveFilterInsideRepositories.Contains(repository.Definition) && repository.HasInStock(item))
                return true;
        }

        return false;
    }
}

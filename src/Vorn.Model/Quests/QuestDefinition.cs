namespace Vorn.Model;

/// <summary>A goal of the game: a story, an achievement, a citizen's wish.</summary>
public sealed class QuestDefinition : RootDefinition
{
    /// <summary>Seconds from the moment a run is started to its start time.</summary>
    [Property("P103")] public float QuestStartDelay;

    /// <summary>Further runs after the first; 0 does not loop.</summary>
    [Property("P104")] public uint QuestLoops;

    /// <summary>The owners of the quest, such as the citizens of a story.</summary>
    [Property("P105"), RefersTo(typeof(RootDefinition))] public uint[] QuestOwnerDefinitionsIds = [];
    [Property("P106"), RefersTo(typeof(RewardDefinition))] public uint[] QuestSuccessRewardsIds = [];
    [Property("P107"), RefersTo(typeof(RewardDefinition))] public uint[] QuestFailureRewardsIds = [];

    /// <summary>Seconds that a run may take; 0 for no limit.</summary>
    [Property("P108")] public float QuestTimeDuration;
    [Property("P123"), RefersTo(typeof(TaskDefinition))] public uint[] QuestObserveTasksIds = [];

    /// <summary>Left out of lists, unless it awaits confirmation.</summary>
    [Property("P131")] public bool IsQuestHidden;
    [Property("P162")] public bool AwaitsConfirmation;

    /// <summary>Quests that must have ended before this one is available.</summary>
    [Property("P163"), RefersTo(typeof(QuestDefinition))] public uint[] QuestFinishedDependenciesIds = [];
    [Property("P170"), RefersTo(typeof(CategoryDefinition))] public uint[] QuestCategoryDefinitionsIds = [];

    /// <summary>The closing text; empty for none.</summary>
    [Property("P193")] public string QuestLocalizationOutroTag = "";

    /// <summary>A note of the content; no rule reads it.</summary>
    [Property("P197")] public int QuestRepeatLimit;

    /// <summary>Granted once, whatever the number of runs.</summary>
    [Property("P198"), RefersTo(typeof(RewardDefinition))] public uint[] QuestFirstStartRewardsIds = [];

    public ImmutableArray<RootDefinition> QuestOwnerDefinitions =>
        Resolve(ref field, QuestOwnerDefinitionsIds, distinct: true);

    public ImmutableArray<RewardDefinition> QuestSuccessRewards => Resolve(ref field, QuestSuccessRewardsIds);

    public ImmutableArray<RewardDefinition> QuestFailureRewards => Resolve(ref field, QuestFailureRewardsIds);

    public ImmutableArray<TaskDefinition> QuestObserveTasks => Resolve(ref field, QuestObserveTasksIds);

    public ImmutableArray<QuestDefinition> QuestFinishedDependencies =>
        Resolve(ref field, QuestFinishedDependenciesIds);

    public ImmutableArray<CategoryDefinition> QuestCategoryDefinitions =>
        Resolve(ref field, QuestCategoryDefinitionsIds);

    public ImmutableArray<RewardDefinition> QuestFirstStartRewards => Resolve(ref field, QuestFirstStartRewardsIds);

    public bool HasFinishedDependencies(ItemManager itemManager)
    {
        ArgumentNullException.ThrowIfNull(itemManager);
        foreach (var dependency in QuestFinishedDependencies)
        {
            if (itemManager.Quests.GetEntryByDefinition(dependency.Id) is not { QuestTimeFinished: not 0 })
                return false;
        }

        return true;
    }

    public bool HasCategory(string categoryAssetName) =>
        QuestCategoryDefinitions.Any(category => category.Asset == categoryAssetName);
}

/*
 * Starts demolitions until those remembered cover the task, taking each from the first observed
 * definition that yields one.
 */
namespace Tormelin;

/// <summary>Takes down as many things as the task lacks.</summary>
public sealed class AutobotTaskJobDestruct(IScenicModuleMediator parentMediator, TaskDefinition taskDefinition, QuestItem questItem)
    : AutobotTaskJobBase(parentMediator, taskDefinition, questItem)
{
    private readonly List<TileObjectItem> destructedBuildings = [];

    public override void Tick()
    {
        // With 3 missing, a total of 5 and 4 remembered, Math.Min(3, 1) permits one more.
        for (long left = Math.Min(Missing, GetTotalProgress() - destructedBuildings.Count); left > 0; left--)
        {
            // Select is lazy, so FirstOrDefault calls Destruct only until one succeeds.
            var started = ObservedDefinitions.Select(definition => Destruct(definition, destructedBuildings));
            if (started.FirstOrDefault(item => item != null) is { } destructed)
                destructedBuildings.Add(destructed);
        }
    }
}

/*
 * Makes up to Missing passes per tick, each trying every observed definition for one building that
 * Collect accepts. Accepted buildings stay in collectedBuildings, which keeps later passes and
 * ticks from taking them again.
 */
namespace Tormelin;

/// <summary>Harvests each building that the task counts once, and hurries it if need be.</summary>
public sealed class AutobotTaskJobCollect(IScenicModuleMediator parentMediator, TaskDefinition taskDefinition, QuestItem questItem)
    : AutobotTaskJobBase(parentMediator, taskDefinition, questItem)
{
    private readonly List<TileObjectItem> collectedBuildings = [];

    public override void Tick()
    {
        for (long left = Missing; left > 0; left--)
        {
            foreach (var definition in ObservedDefinitions)
            {
                // ToList below finishes this lazy query before Collect runs on its items.
                var waiting = definition.GetItemsOnPlayfield(GetActivePlayfield(), includeUpgraded: true).Except(collectedBuildings);
                if (waiting.ToList().Find(item => Collect(item, boost: true)) is { } collected)
                    collectedBuildings.Add(collected);
            }
        }
    }
}

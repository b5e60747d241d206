namespace Tormelin;

/// <summary>Buys or upgrades what the task asks for.</summary>
public sealed class AutobotTaskJobConstruct(IScenicModuleMediator parentMediator, TaskDefinition taskDefinition, QuestItem questItem)
    : AutobotTaskJobBase(parentMediator, taskDefinition, questItem)
{
    private readonly HashSet<TileObjectItem> constructingItems = [];

    private long Unaccounted => GetTotalProgress() - constructingItems.Count;

    public override void Tick()
    {
        if (Missing < 1)
            return;

        ObservedDefinitions.ToList().ForEach(Account);
        switch ((Property)TaskDefinition.ObservePropertyId)
        {
            case Property.TileObjectConstructTimeFinished:
                Repeat(Math.Min(Missing, Unaccounted), Upgrade);
                break;
            case Property.TileObjectConstructInitialTimeFinished:
                // A building site counts only when it is finished; until then every tick would buy a further one.
                Repeat(Missing - constructingItems.Count(item => !item.IsArchived() && item.ConstructInitialTimeFinished <= 0),
                    ConstructFromShop);
                break;
            default:
                Repeat(Missing, ConstructFromShop);
                break;
        }
    }

    private void Account(TileObjectDefinition definition) =>
        constructingItems.UnionWith(definition.GetItemsOnPlayfield(GetActivePlayfield(), includeUpgraded: false));

    /// <summary>Each time for the first definition for which it works.</summary>
    private void Repeat(long times, Func<TileObjectDefinition, bool> build)
    {
        while (times > 0 && ObservedDefinitions.Any(build))
            times--;
    }
}

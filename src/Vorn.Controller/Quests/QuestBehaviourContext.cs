namespace Vorn.Controller;

/// <summary>One run of a quest's rules.</summary>
/// <param name="Event">Nothing when only time has passed.</param>
public readonly record struct QuestBehaviourContext(QuestItem QuestItem, IBehaviourTreeEvent? Event) : IBehaviourContext
{
    public QuestDefinition Definition => QuestItem.Definition;

    public ItemManager World => QuestItem.Manager!;

    public long CurrentTick => World.CurrentTick;
}

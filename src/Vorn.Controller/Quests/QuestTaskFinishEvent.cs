namespace Vorn.Controller;

/// <summary>The offer of a task was executed.</summary>
public sealed class QuestTaskFinishEvent(TaskDefinition taskDefinition) : IBehaviourTreeEvent
{
    public TaskDefinition TaskDefinition => taskDefinition;
}

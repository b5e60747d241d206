namespace Vorn.Controller;

/// <summary>Gives the player a quest and starts its rules.</summary>
public sealed class QuestBookNotification : CustomControllerNotification<QuestBookNotification>
{
    public required QuestDefinition QuestDefinition;
}

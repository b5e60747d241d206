namespace Vorn.Controller;

/// <summary>A change of the player's quests has failed.</summary>
public class QuestModuleException : Exception
{
    public QuestModuleException() { }

    public QuestModuleException(string message) : base(message) { }

    public QuestModuleException(string message, Exception? cause) : base(message, cause) { }
}

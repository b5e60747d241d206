namespace Vorn.Controller;

/// <summary>A change of the player's quests has failed.</summary>
public sealed class QuestModuleException(string message, Exception? cause = null) : Exception(message, cause);

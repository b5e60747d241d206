namespace Vorn.Controller;

/// <summary>Starts the rules of all quests that have not ended; sent once, when the views are up.</summary>
public sealed class QuestSetupBehavioursNotification : CustomControllerNotification<QuestSetupBehavioursNotification>;

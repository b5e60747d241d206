namespace Vorn.Controller;

/// <summary>Starts the rules of all quests that have not ended; sent when the views are up.</summary>
public sealed class QuestSetupBehavioursNotification : CustomControllerNotification<QuestSetupBehavioursNotification>
{
    /// <summary>For quests that were booked since. While the game loads it does nothing: no rules may run yet.</summary>
    public bool OnlyIfStarted;
}

namespace Vorn.Controller;

/// <summary>Executes an offer that grants quests.</summary>
public sealed class QuestOfferExecuteNotification : CustomControllerNotification<QuestOfferExecuteNotification>
{
    public required OfferItem OfferItem;

    /// <summary>Hears whether the offer was executed, and which quests came with it.</summary>
    public Action<bool, IReadOnlyList<QuestItem>>? Callback;
}

namespace Tormelin;

/// <summary>Drives one window of one quest.</summary>
public sealed class ScenicQuestItemViewComponent(ScenicQuestMediator parentMediator, QuestItem item, string asset)
    : ScenicPromptViewComponentBase(parentMediator.Facade, "popup_" + asset)
{
    private Dictionary<TaskDefinition, OfferItem> taskOffers = [];

    public QuestItem Item => item;

    public bool IsLoading => !IsReady;

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicQuestProcessor>().SetQuest(item);
        Window.FindProcessor<IScenicQuestTaskOffersProcessor>()?.SetTaskOffers(taskOffers = CreateTaskOffers());
        base.OnLoadComplete();
    }

    /// <summary>What one task has taken may be lacking for the next.</summary>
    protected override void HandleEventCallback(object sender, ViewEventArguments arguments)
    {
        base.HandleEventCallback(sender, arguments);
        parentMediator.Controller.ExecuteCommand(
            new OfferUpdateListNotification { OfferItems = [.. taskOffers.Values.Where(offer => offer.State != OfferState.Booked)] });
    }

    private Dictionary<TaskDefinition, OfferItem> CreateTaskOffers()
    {
        Dictionary<TaskDefinition, OfferItem> offers = [];
        foreach (var task in item.Definition.QuestObserveTasks)
        {
            if (task.GetOwningOffersByFamily(Family.OfferQuestTask) is [var first, ..])
            {
                parentMediator.Controller.ExecuteCommand(
                    new OfferCreateSingleNotification { Definition = first, Callback = offer => offers[task] = offer });
            }
        }

        return offers;
    }
}

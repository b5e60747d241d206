namespace Tormelin;

/// <summary>Drives one window of one quest.</summary>
public sealed class ScenicQuestItemViewComponent(ScenicQuestMediator parentMediator, QuestItem item, string asset)
    : ScenicPromptViewComponentBase(parentMediator.Facade, "popup_" + asset)
{
    public QuestItem Item => item;

    public bool IsLoading => !IsReady;

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicQuestProcessor>().SetQuest(item);
        Window.FindProcessor<IScenicQuestTaskOffersProcessor>()?.SetTaskOffers(CreateTaskOffers());
        base.OnLoadComplete();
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

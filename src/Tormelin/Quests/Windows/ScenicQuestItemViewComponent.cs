namespace Tormelin;

/// <summary>Drives one window of one quest.</summary>
public sealed class ScenicQuestItemViewComponent(ScenicQuestMediator parentMediator, QuestItem item, string asset)
    : ScenicPromptViewComponentBase(parentMediator.Facade, "popup_" + asset)
{
    public QuestItem Item => item;

    public bool IsLoading => !IsReady;

    /// <summary>A window with a <see cref="WidgetPause"/> lets the player look at his island first.</summary>
    public bool HoldsBack { get; init; }

    protected override void OnLoadComplete()
    {
        Window.GetProcessor<IScenicQuestProcessor>().SetQuest(item);
        Window.FindProcessor<IScenicQuestTaskOffersProcessor>()?.SetTaskOffers(CreateTaskOffers());
        if (HoldsBack)
            Window.Content.OnLoadComplete += BeginPause;
        base.OnLoadComplete();
    }

    protected override void Dispose(bool disposing)
    {
        WindowElement?.Content.OnLoadComplete -= BeginPause;
        base.Dispose(disposing);
    }

    private void BeginPause(IScenicWindowContentLoader content)
    {
        content.OnLoadComplete -= BeginPause;
        WindowElement?.Container?.Object.Get<WidgetPause>()?.Begin();
    }

    private Dictionary<TaskDefinition, OfferItem> CreateTaskOffers()
    {
        Dictionary<TaskDefinition, OfferItem> offers = [];
        foreach (var task in item.Definition.QuestObserveTasks)
        {
            if (task.GetOwningOffersByFamily(Family.OfferQuestTask) is [var first, ..])
                parentMediator.Controller.ExecuteCommand(
                    new OfferCreateSingleNotification { Definition = first, Callback = offer => offers[task] = offer });
        }

        return offers;
    }
}

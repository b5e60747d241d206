using static Tormelin.HarvestRewardBoostUtils;

namespace Tormelin;

/// <summary>The booster's window: films bring points, and the end of the booster takes them away.</summary>
public sealed class HarvestRewardBoostDialogueMediator(uint timerDefinitionId, uint productionBoostOfferDefinitionId)
    : ScenicMediator<HarvestRewardBoostDialogueMediator>
{
    private ScenicUISimpleViewComponent? viewComponent;
    private HarvestRewardBoostDialogueContext? context;

    private ItemManager World => Facade.ItemManager;

    private long Points => GetBoostPointStockAmount(World, productionBoostOfferDefinitionId);

    public override void OnRegister() =>
        View.RegisterObserver(this, [HarvestRewardBoostOpenDialogueNotification.ID, TimerFinishedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is HarvestRewardBoostOpenDialogueNotification && viewComponent == null)
            OpenDialogue();
        else if (notification is TimerFinishedNotification finished && finished.TimerItem.Definition.Id == timerDefinitionId)
            RemovePoints();
    }

    public override void Unload()
    {
        CloseDialogue();
        base.Unload();
    }

    private void OpenDialogue()
    {
        context = new();
        context.PlayVideoEvent += HandlePlayVideo;
        context.StartBoosterEvent += HandleStartBooster;
        context.CloseMessageEvent += CloseMessage;
        var window = viewComponent = new(Facade, "popup_video_harvest_reward_boost", context: context);
        window.OnEvent += (_, arguments) =>
        {
            if (arguments.Event is ViewEventAction.Close or ViewEventAction.Back)
                CloseDialogue();
        };
        window.OnLoadCompleteEvent += _ => RefreshContext();
        window.OnLoadFailedEvent += _ => CloseDialogue();
        window.Load();
        window.SetActive(true);
    }

    private void CloseDialogue()
    {
        viewComponent?.Dispose();
        (viewComponent, context) = (null, null);
    }

    private void RefreshContext()
    {
        if (context == null)
            return;

        context.CurrentBoostValue = GetBoostPointStockAmountRatio(World, productionBoostOfferDefinitionId);
        context.CurrentBoostPoints = (int)Points;
        context.IsBoostRunning = IsBoostRunning(World, timerDefinitionId) || Points == 0;
    }

    private void CloseMessage() => context?.ShowBoosterIncreasedMessage = context.ShowGeneralErrorMessage = false;

    private void HandlePlayVideo()
    {
        CloseMessage();
        View.SendNotification(new HarvestRewardBoostPlayVideoNotification { Callback = HandleVideoResult });
    }

    private void HandleVideoResult(HarvestRewardBoostVideoMediator.Result result)
    {
        if (result != HarvestRewardBoostVideoMediator.Result.Succeeded)
        {
            context?.ShowGeneralErrorMessage = true;
            return;
        }

        long before = Points;
        Controller.ExecuteCommand(new OfferCreateSingleNotification
        {
            Definition = Facade.DefinitionManager.Offers[productionBoostOfferDefinitionId]!,
            Callback = offer =>
            {
                if (offer.State == OfferState.OK)
                    Controller.ExecuteCommand(new OfferExecuteNotification { OfferItem = offer, Callback = (_, _) => ShowGain() });
            },
        });

        void ShowGain()
        {
            RefreshContext();
            if (Points == before)
                return;

            context?.ShowBoosterIncreasedMessage = true;
            Facade.AudioManager.Play("harvest_softcurrency");
        }
    }

    private void HandleStartBooster()
    {
        if (Points == 0)
            return;

        CloseDialogue();
        if (!IsBoostRunning(World, timerDefinitionId))
            Controller.ExecuteCommand(new TimerStartNotification { TimerDefinition = Facade.DefinitionManager.Timers[timerDefinitionId]! });
    }

    private void RemovePoints()
    {
        if (World.Resources.GetEntryByDefinition(GetBoostPointDefinition(World, productionBoostOfferDefinitionId)) is { } points)
            Controller.ExecuteCommand(new PlayerDebitSingleNotification { ItemId = points.Id, Amount = points.StockAmount });
        RefreshContext();
    }
}

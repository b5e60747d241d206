namespace Tormelin;

/// <summary>While a piece of news runs, the window named by its asset tells of another game and leads to that game's page.</summary>
/// <param name="artifactId">Booked whenever the window opens, so that the news can ask for it.</param>
/// <param name="storePage">The address to which the name of the other game is added.</param>
public sealed class PromotionCrossSkyreach(
    IScenicModuleMediator parentMediator, uint campaignId, uint artifactId, string packageName, string storePage) : IPromotion
{
    private readonly string url = $"{storePage}?id={Uri.EscapeDataString(packageName)}";

    private readonly CampaignDefinition? campaignDefinition =
        parentMediator.Facade.DefinitionManager.Campaigns[campaignId] as CampaignFloatingDefinition;

    private ScenicUISimpleViewComponent? viewComponent;

    public event Action<IPromotion>? FinishedCallback;

    public bool IsAvailable => campaignDefinition?.IsFinished(Facade.ItemManager) == false;

    private ScenicViewProxy Facade => parentMediator.Facade;

    public void Start()
    {
        if (viewComponent != null || campaignDefinition?.IsRunning(Facade.ItemManager) != true)
            return;

        viewComponent = new(Facade, campaignDefinition.Asset);
        parentMediator.Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = artifactId });
        viewComponent.OnEvent += HandleEvent;
        viewComponent.Load();
    }

    public void HandleNotification(IViewNotification notification)
    {
        if (notification is UserUpdateManagerEntryNotification changed && changed.AffectedItemTypes.Contains(typeof(CampaignFloatingItem)))
            Start();
    }

    public void Dispose()
    {
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private void HandleEvent(object sender, ViewEventArguments arguments)
    {
        if (arguments.Event != ViewEventAction.Close)
        {
            Facade.WindowManager.AddPendingLoad(this);
            Facade.View.SendNotification(new ScenicWebViewOpenAddressNotification
            {
                Sender = this,
                Url = url,
                ClosedEvent = () => Facade.WindowManager.RemovePendingLoad(this),
            });
        }

        Dispose();
        FinishedCallback?.Invoke(this);
    }
}

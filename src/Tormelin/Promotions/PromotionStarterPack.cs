namespace Tormelin;

/// <summary>A button at the side of the screen that leads to the present for new players, once in each run until it is taken.</summary>
public sealed class PromotionStarterPack(
    IScenicModuleMediator parentMediator, Func<IScenicModuleMediator, PromoStarterPackViewComponent> viewComponentDelegate) : IPromotion
{
    private readonly OfferDefinition? offer = parentMediator.Facade.DefinitionManager.Offers[KnownIds.WelcomeBasket];
    private readonly ArtifactDefinition? artifact = parentMediator.Facade.DefinitionManager.Artifacts[KnownIds.WelcomeBasketTaken];
    private readonly CategoryDefinition? category = parentMediator.Facade.DefinitionManager.Categories[KnownIds.Supplies];
    private PromoStarterPackViewComponent? viewComponent;
    private int clickCount;

    public event Action<IPromotion>? FinishedCallback;

    public bool IsAvailable => offer != null && category != null && clickCount < 1 && artifact?.IsTaken(World) == false;

    private ItemManager World => parentMediator.Facade.ItemManager;

    private bool FulfilsRequirements => IsAvailable && category!.FulfilsAllRequirements(World);

    public void Start()
    {
        viewComponent = viewComponentDelegate(parentMediator);
        viewComponent.OnEvent += PromoSelectedCallback;
        if (FulfilsRequirements)
            viewComponent.Start();
    }

    public void HandleNotification(IViewNotification notification)
    {
        if (viewComponent == null)
            return;

        if (notification is UserUpdateItemValueNotification && !viewComponent.IsStarted && FulfilsRequirements)
        {
            viewComponent.Start();
        }
        else if (notification.Executes(offer))
        {
            Dispose();
            FinishedCallback?.Invoke(this);
        }
        else if (notification is QuestTaskFinishedNotification { TaskDefinition.Id: KnownIds.LevelThreeTask })
        {
            viewComponent.Enable(FulfilsRequirements);
        }
    }

    public void Dispose()
    {
        viewComponent?.Dispose();
        viewComponent = null;
    }

    private void PromoSelectedCallback(object sender, ViewEventArguments arguments)
    {
        clickCount++;
        parentMediator.ShowInShop(offer!);
        Dispose();
    }
}

using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>A mediator whose windows follow a tree, and from which the player can tell friends of a success for a small bonus.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class ScenicSharingMediator<T> : ScenicMediator<T>
{
    private const float BonusFactor = 0.1f;

    private readonly uint[] rewardedCategoryDefinitions = [KnownIds.SharedJoy];
    private QueuedTreeExecuter? treeExecuter;

    public override void Load()
    {
        treeExecuter = QueuedTreeExecuter.For(CreateTree());
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification) => treeExecuter?.Tick(new NotificationEvent(notification));

    public void HandleCustomEvent(object? sender, ViewEventArguments arguments) => treeExecuter?.Tick(arguments);

    /// <summary>The tree has heard that a post of this mediator is out.</summary>
    public virtual void RewardPublished()
    {
    }

    public virtual void RewardPublishFailed()
    {
    }

    protected abstract Node CreateTree();

    /// <summary>A window that tells its events to the tree; it is not loaded yet.</summary>
    protected ScenicUISimpleViewComponent CreateRewardWindow(string asset, ViewCustomDataSet data)
    {
        var window = new ScenicUISimpleViewComponent(Facade, "popup_" + asset, new(Callback: HandleCustomEvent));
        window.SendCustomDataSet(data);
        return window;
    }

    protected void Post(string titleTag, string messageTag, I18nPlaceholders placeholders, Action<SocialResult> callback)
    {
        var texts = Facade.I18nManager;
        Controller.ExecuteCommand(new SocialPublishMessageNotification
        {
            Parent = this,
            Network = SocialNetwork.Facebook,
            PublishEntity = new(
                texts.GetFormatted(messageTag, placeholders),
                texts.GetFormatted(titleTag, placeholders),
                Caption: texts.GlobalPlaceholders["application.name"] as string ?? ""),
            Callback = callback,
        });
    }

    /// <summary>Pays a share of those rewards again that count for a post.</summary>
    protected void PayBonus(IEnumerable<RewardDefinition> rewards, QuestItem questItem) => Controller.ExecuteCommand(
        new PlayerRewardsNotification
        {
            RewardDefinitions =
            [
                .. rewards.Where(reward => reward.GainDefinition is ResourceDefinition resource
                    && resource.ResourceCategoryDefinitionsIds.Intersect(rewardedCategoryDefinitions).Any()),
            ],
            Factor = BonusFactor,
            ParentItem = questItem,
        });
}

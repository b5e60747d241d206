using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>Celebrates levels and awards, one window after the other. The rules have paid their rewards before it hears of them.</summary>
/// <param name="googlePlayGamesAchievementsMapping">Achievements that the games service shows in place of a window, by definition.</param>
public sealed class ScenicRewardMediator(
    RewardBehaviourBase behaviour,
    GamesServiceStorage? googlePlayGamesService,
    IReadOnlyDictionary<uint, string>? googlePlayGamesAchievementsMapping) : ScenicSharingMediator<ScenicRewardMediator>
{
    public const string I18nLevelUpTitle = "social_reward_level_up_title", I18nLevelUpInfo = "social_reward_level_up_info";

    // The first is the one on the screen.
    private readonly Queue<RewardVO> rewardVOs = new();
    private ScenicUISimpleViewComponent? currentViewComponent;
    private bool isPublishing;

    public override void OnRegister() => View.RegisterObserver(this, [QuestTaskFinishedNotification.ID, SocialPublishedNotification.ID]);

    public bool IsContainedInMappingTable(QuestItem questItem) =>
        googlePlayGamesAchievementsMapping?.ContainsKey(questItem.Definition.Id) == true;

    public void Open(QuestItem questItem, TaskDefinition taskDefinition, string asset)
    {
        rewardVOs.Enqueue(new(questItem, taskDefinition, asset));
        if (rewardVOs.Count == 1)
            Facade.WindowManager.OpenUnasked(this, 0, OpenInternal);
    }

    public void OpenMapped(QuestItem questItem)
    {
        if (googlePlayGamesService is { IsLoggedIn: true }
            && googlePlayGamesAchievementsMapping?.GetValueOrDefault(questItem.Definition.Id) is { } identifier)
        {
            googlePlayGamesService.UnlockAchievement(identifier, null);
        }
    }

    public void Close()
    {
        if (currentViewComponent == null)
            return;

        currentViewComponent.Dispose();
        currentViewComponent = null;
        rewardVOs.Dequeue();
        OpenInternal();
    }

    public void Publish()
    {
        if (isPublishing || !rewardVOs.TryPeek(out var reward))
            return;

        isPublishing = true;
        try
        {
            Post(I18nLevelUpTitle, I18nLevelUpInfo, [], result =>
            {
                isPublishing = false;
                if (result == SocialResult.Success)
                    PayBonus(reward.TaskDefinition.FinishRewards, reward.QuestItem);
            });
        }
        catch
        {
            isPublishing = false;
            throw;
        }
    }

    protected override Node CreateTree()
    {
        behaviour.Mediator = this;
        return behaviour.Composite;
    }

    private void OpenInternal()
    {
        if (currentViewComponent != null || !rewardVOs.TryPeek(out var reward))
            return;

        currentViewComponent =
            CreateRewardWindow(reward.Asset, new() { { "quest_item", reward.QuestItem }, { "task_definition", reward.TaskDefinition } });
        currentViewComponent.OnLoadFailedEvent += _ => Close();
        currentViewComponent.Load();
    }

    private readonly record struct RewardVO(QuestItem QuestItem, TaskDefinition TaskDefinition, string Asset);
}

/*
 * Keeps at most one book, at most one window in the reward field and a list of quest windows, and
 * connects them to the behaviour tree. Events of the book and quest windows go to
 * HandleCustomEvent; the tree's nodes call back into the methods here to open and close. Windows
 * that the player did not ask for pass through OpenUnasked and wait in the window manager. Closing
 * detaches the handler, where one was added, and disposes the window.
 */
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>Owns the big book, the windows of quests and of their rewards. Its tree says when they open and close.</summary>
public sealed class ScenicQuestMediator(QuestBookBehaviourBase questBookBehaviour)
    : ScenicSharingMediator<ScenicQuestMediator>, IDisposable
{
    public const string I18nStoryRewardTitle = "social_reward_story_title", I18nStoryRewardInfo = "social_reward_story_info";

    // Thanks let the player see what he has just done; the first words after the start let him see his island.
    private const float ThanksSeconds = 0.9f, GreetingSeconds = 1.5f;

    /// <summary>
    /// A window stays in this list from before its loading until Close, so IsQuestItemOpen is
    /// already true while it loads.
    /// </summary>
    private readonly List<ScenicQuestItemViewComponent> itemViewComponents = [];
    private ScenicQuestBookViewComponent? viewBookComponent;
    private ScenicUISimpleViewComponent? rewardViewComponent;

    // Every start of the game announces all quests.
    private QuestItem? greeting;

    public bool IsQuestItemOpen => itemViewComponents.Count > 0;

    /// <summary>
    /// Matches the end of the asset name, so callers may leave out its prefix.
    /// </summary>
    public bool IsOpen(QuestItem questItem, string asset) =>
        itemViewComponents.Exists(window => window.Item == questItem && window.Asset.EndsWith(asset, StringComparison.Ordinal));

    public override void OnRegister() => View.RegisterObserver(this,
    [
        QuestViewStateChangedNotification.ID, ScenicOpenQuestBookNotification.ID, ScenicOpenQuestItemNotification.ID,
        SocialPublishedNotification.ID,
    ]);

    public override void Unload()
    {
        CloseAll();
        base.Unload();
    }

    public void Dispose() => CloseAll();

    public void OpenQuestBook(string asset)
    {
        if (viewBookComponent != null)
            return;

        viewBookComponent = new(Facade, asset);
        viewBookComponent.OnEvent += HandleCustomEvent;
        viewBookComponent.OnLoadFailedEvent += _ => CloseQuestBook();
        viewBookComponent.Open();
    }

    /// <summary>Lets thanks, or words about a new quest, wait until the player has time for them.</summary>
    /// <param name="open">Opens their window. It is left out if the quest has gone on meanwhile.</param>
    public void OpenUnasked(QuestViewStateChangedNotification changed, Action open)
    {
        var (quest, windows) = (changed.QuestItem, Facade.WindowManager);
        // The two are independent: a quest first announced in Yield is both thanks and greeting.
        bool isThanks = quest.ViewState == QuestViewState.Yield, isGreeting = changed.PreviousViewState == QuestViewState.Undefined;
        if (isGreeting)
        {
            // One is enough, thanks before words; the book knows the others.
            if (greeting != null && windows.AwaitsUnasked(greeting))
            {
                // If quest A waits with words and B arrives with more words, B is dropped; if B
                // brings thanks, A is forgotten and B takes its place.
                if (!isThanks)
                    return;
                windows.ForgetUnasked(greeting);
            }

            greeting = quest;
        }

        // Removes what still waits for this quest, so that a later state replaces an earlier one.
        windows.ForgetUnasked(quest);
        // Thanks win over the greeting: a quest that is both waits 0.9 seconds, not 1.5. A change
        // that is neither has no delay of its own.
        windows.OpenUnasked(quest, isThanks ? ThanksSeconds : isGreeting ? GreetingSeconds : 0, OpenIfTrue, isFirst: isThanks);

        void OpenIfTrue()
        {
            // Checked again on opening, because the state may have moved on during the wait. Words
            // accept Running as well as Unaccepted.
            if (isThanks ? quest.ViewState == QuestViewState.Yield : quest.ViewState is QuestViewState.Unaccepted or QuestViewState.Running)
                open();
        }
    }

    public void OpenQuestItem(QuestItem questItem, string asset)
    {
        // The window opens now, so a waiting one for the same quest would be a repeat.
        Facade.WindowManager.ForgetUnasked(questItem);
        // Created before the check because the comparison needs the asset name as the window
        // itself gives it. A duplicate is disposed before it is listed or has handlers.
        var window = new ScenicQuestItemViewComponent(this, questItem, asset);
        // The second half of a double click.
        if (itemViewComponents.Exists(open => open.IsLoading && open.Item == questItem && open.Asset == window.Asset))
        {
            window.Dispose();
            return;
        }

        // Listed and given its handlers before Load, so that a second click finds it loading and a
        // failure can close it.
        itemViewComponents.Add(window);
        window.OnEvent += HandleCustomEvent;
        window.OnLoadFailedEvent += _ => Close(window);
        window.Load();
    }

    public void OpenQuestReward(QuestItem questItem, string asset)
    {
        Facade.WindowManager.ForgetUnasked(questItem);
        // A second reward is not queued: while one window is held, the call only forgets what
        // waited for the quest.
        if (rewardViewComponent != null)
            return;

        rewardViewComponent = CreateRewardWindow(asset, new() { { "quest_item", questItem } });
        rewardViewComponent.OnLoadFailedEvent += _ => CloseReward();
        rewardViewComponent.Load();
    }

    public void PublishQuestItem(QuestItem questItem) => Post(
        I18nStoryRewardTitle,
        I18nStoryRewardInfo,
        new() { { "name", Facade.I18nManager.GetFormatted(questItem.Definition.LocalizationTag) } },
        result =>
        {
            // The bonus depends on the post's success; other results pay nothing.
            if (result == SocialResult.Success)
                PayBonus(questItem.Definition.QuestSuccessRewards.GetPublic(Facade.ItemManager), questItem);
        });

    public void CloseQuestBook()
    {
        viewBookComponent?.OnEvent -= HandleCustomEvent;
        viewBookComponent?.Dispose();
        viewBookComponent = null;
    }

    public void CloseReward()
    {
        rewardViewComponent?.Dispose();
        rewardViewComponent = null;
        // Rewards can also be shown in quest windows, recognised by "reward" in the asset name.
        // FindAll returns a new list, which lets Close remove from the original during the loop.
        itemViewComponents.FindAll(window => window.Asset.Contains("reward", StringComparison.Ordinal)).ForEach(Close);
    }

    public void CloseQuestItem(QuestItem questItem) => itemViewComponents.FindAll(window => window.Item == questItem).ForEach(Close);

    public void CloseAll()
    {
        CloseQuestBook();
        CloseReward();
        // Close removes the window from the list, which is what ends this loop.
        while (IsQuestItemOpen)
            Close(itemViewComponents[^1]);
    }

    protected override Node CreateTree()
    {
        // Set before Composite is read, since a subclass may need the mediator while it builds its
        // nodes.
        questBookBehaviour.Mediator = this;
        return questBookBehaviour.Composite;
    }

    private void Close(ScenicQuestItemViewComponent window)
    {
        // Removed before it is disposed, so the list never holds a disposed window.
        itemViewComponents.Remove(window);
        window.OnEvent -= HandleCustomEvent;
        window.Dispose();
    }
}

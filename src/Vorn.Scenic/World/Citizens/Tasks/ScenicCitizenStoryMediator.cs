namespace Vorn.Scenic;

/// <summary>Runs the tree that lets people with an errand appear, and one tree for each errand.</summary>
public sealed class ScenicCitizenStoryMediator(
    Func<ScenicCitizenStoryViewComponent> citizenComponentDelegate,
    CitizenStoryBehaviourBase behaviour,
    Func<ScenicCitizenStoryMediator, QuestItem, CharacterItem, CitizenStoryEntityBehaviourBase> storyEntityDelegate)
    : ScenicMediator<ScenicCitizenStoryMediator>, IDisposable
{
    private readonly EntityTrees storyEntityTrees = new();
    private QueuedTreeExecuter? treeExecuter;

    /// <summary>None before it has loaded.</summary>
    public ScenicCitizenStoryViewComponent? CitizenComponent { get; private set; }

    /// <summary>Characters who were asked for and have not arrived.</summary>
    public int PendingCitizenItems { get; set; }

    public override void OnRegister() => View.RegisterObserver(this,
    [
        ViewStartedNotification.ID,
        CharacterCreatedNotification.ID,
        QuestViewStateChangedNotification.ID,
        UserRewardedNotification.ID,
        ScenicIngameIconSelectedNotification.ID,
    ]);

    public override void Load()
    {
        CitizenComponent = citizenComponentDelegate();
        behaviour.Mediator = this;
        treeExecuter = QueuedTreeExecuter.For(behaviour.Composite);
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        var context = new NotificationEvent(notification);
        treeExecuter?.Tick(context);
        storyEntityTrees.Tick(context);
    }

    /// <summary>Does nothing for a quest that somebody tells already.</summary>
    public void CreateStoryEntity(QuestItem questItem, CharacterItem characterItem)
    {
        if (!storyEntityTrees.Contains(questItem))
            storyEntityTrees.Add(questItem, storyEntityDelegate(this, questItem, characterItem).Composite, new InitializeEvent());
    }

    public void RemoveStoryEntity(QuestItem questItem) => storyEntityTrees.Remove(questItem);

    public void Dispose()
    {
        treeExecuter?.Dispose();
        storyEntityTrees.Clear();
    }
}

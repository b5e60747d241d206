namespace Vorn.Controller;

/// <summary>Gives the player quests, and each of them the rules of its family.</summary>
public sealed class QuestModule : ModuleBase
{
    private readonly DefaultStoryBehaviour storyBehaviour;
    private readonly DefaultAchievementBehaviour achievementBehaviour;
    private bool isStarted;

    public QuestModule(IMvcHandler mvc, string userProxyName) : base(mvc, userProxyName)
    {
        storyBehaviour = new() { Controller = mvc.Controller };
        achievementBehaviour = new() { Controller = mvc.Controller };
        var proxy = AddProxy(new QuestProxy());

        AddCommand<QuestSetupBehavioursNotification>(
            "Failed to setup behaviours: ", SetupBehaviours, changesWorld: false);
        AddCommand<QuestSetViewStateNotification>(
            "Set view state on quest failed: ", sent => proxy.SetViewState(sent.QuestItem, sent.ViewState), changesWorld: false);
        AddCommand<QuestFinishTaskNotification>(
            "Finishing task failed: ", sent => proxy.TaskFinished(sent.TaskDefinition, sent.ParentQuestItem), changesWorld: false);
        AddCommand<QuestOfferExecuteNotification>("Executing Quest Offer failed: ", OfferExecute);
        AddCommand<QuestTaskOfferExecuteNotification>("Executing task offer failed: ", TaskOfferExecute);
        AddCommand<QuestBookNotification>("Book Quest failed: ", sent => Book(sent.QuestDefinition));
    }

    protected override Exception CreateFailure(string message, Exception cause) =>
        new QuestModuleException(message, cause);

    private void SetupBehaviours(QuestSetupBehavioursNotification sent)
    {
        if (sent.OnlyIfStarted && !isStarted)
            return;

        isStarted = true;
        foreach (var quest in World.Quests)
        {
            if (quest.QuestTimeFinished == 0)
                SetBehaviour(quest);
        }
    }

    private void SetBehaviour(QuestItem quest)
    {
        IBehaviourContainer? behaviour = quest.Definition.Family switch
        {
            Family.QuestStory or Family.QuestNpc => storyBehaviour,
            Family.QuestAchievement => achievementBehaviour,
            _ => null,
        };
        if (behaviour is not null)
            Execute(new BehaviourRegisterQuestNotification { QuestItem = quest, Behaviour = behaviour });
    }

    private void Book(QuestDefinition definition)
    {
        ArgumentNullException.ThrowIfNull(definition, "questDefinition");
        QuestItem? quest = null;
        Execute(new PlayerBookNotification
        {
            DefinitionId = definition.Id,
            Silent = true,
            Callback = booked => quest = booked is [QuestItem first, ..] ? first : null,
        });
        SetBehaviour(quest ?? throw new QuestModuleException($"Booking of given quest({definition.Id}) failed"));
        UserProxy.Commit();
    }

    private void OfferExecute(QuestOfferExecuteNotification sent)
    {
        bool isExecuted = false;
        QuestItem[] quests = [];
        Execute(new OfferExecuteNotification
        {
            OfferItem = sent.OfferItem,
            Callback = (success, booked) => (isExecuted, quests) = (success, [.. booked.OfType<QuestItem>()]),
        });
        UserProxy.Commit();
        Array.ForEach(quests, SetBehaviour);
        sent.Callback?.Invoke(isExecuted, quests);
    }

    // By the stamps: the view state lags a frame behind when a quest is accepted and delivered to at once.
    private bool CanFinish(QuestItem quest, TaskDefinition task) =>
        quest.IsRunning() && quest.QuestTimeStart <= World.CurrentTick && quest.QuestResult is null
        && quest.Definition.QuestObserveTasks.Contains(task) && !quest.FinishedTaskIds.Contains(task.Id);

    private void TaskOfferExecute(QuestTaskOfferExecuteNotification sent)
    {
        var (offer, task) = (sent.OfferItem, sent.TaskDefinition);
        if (!offer.Definition.OfferOwnerDefinitions.Contains(task))
        {
            throw new InvalidOperationException(
                $"Given offer({offer.DefinitionId}) is not owned by task({task.Id}).");
        }

        if (!CanFinish(sent.ParentQuestItem, task))
            return;

        bool isExecuted = false;
        Execute(new OfferExecuteNotification { OfferItem = offer, Callback = (success, _) => isExecuted = success });
        if (isExecuted)
        {
            Execute(new BehaviourFireEventRegisteredNotification
            {
                BehaviourActor = sent.ParentQuestItem,
                BehaviourTreeEvent = new QuestTaskFinishEvent(task),
            });
        }

        UserProxy.Commit();
    }
}

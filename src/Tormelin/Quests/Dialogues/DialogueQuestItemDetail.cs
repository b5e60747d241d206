namespace Tormelin;

/// <summary>
/// The tasks of a quest, each in the look of its state. "is_new" has a value until the quest is accepted, "is_done" while its
/// reward waits. "description" is the last thing that its giver said, which names the task.
/// </summary>
public sealed class DialogueQuestItemDetail : DialogueQuestItemBase, IScenicQuestTaskOffersProcessor
{
    public UIRepositionGrid? TaskGrid;

    /// <summary>Each a <see cref="DialogueQuestTaskContainer"/>.</summary>
    public SceneObject? TaskUncompletedBlueprint, TaskUncompletedTakeMeThereBlueprint, TaskCompletedBlueprint;

    /// <summary>The row of a delivery that the player can make, and of one that he can't.</summary>
    public SceneObject? TaskUncompletedAction, TaskUncompletedInactiveBlueprint;

    private IReadOnlyDictionary<TaskDefinition, OfferItem>? offerItems;
    private QuestViewState shownState;

    public void SetTaskOffers(IReadOnlyDictionary<TaskDefinition, OfferItem> offerItems) => this.offerItems = offerItems;

    public override void OnEvent(ViewEventArguments eventArguments)
    {
        base.OnEvent(eventArguments);
        Rebuild();
    }

    public override void Unload()
    {
        base.Unload();
        Clear(TaskGrid);
        offerItems = null;
    }

    protected override void Prepare()
    {
        base.Prepare();
        I18nPlaceholders[TagDescription] = Facade.I18nManager.GetDialogueSequenceTags(FirstPageTag, MostPages)[^1].ToI18nPlaceholder();
        ScenicUIHelper.HideBlueprints(
            TaskUncompletedBlueprint, TaskUncompletedInactiveBlueprint, TaskUncompletedAction, TaskUncompletedTakeMeThereBlueprint,
            TaskCompletedBlueprint);
        AddTasks();
    }

    protected override void OnUpdate()
    {
        if (QuestItem != null && QuestItem.ViewState != shownState)
            Rebuild();
    }

    private void Rebuild()
    {
        // The event may have closed the window.
        if (QuestItem == null || PendingLoadContent.Count > 0)
            return;

        TaskGrid?.Object.GetAllBelow<DialogueQuestTaskContainer>(inactive: true).ForEach(entry => entry.Unload());
        Clear(TaskGrid);
        AddTasks();
        HandlePreloadComplete();
        LoadContent();
    }

    private void AddTasks()
    {
        shownState = Quest.ViewState;
        I18nPlaceholders["is_new"] = shownState == QuestViewState.Unaccepted ? true : null;
        I18nPlaceholders["is_done"] = shownState == QuestViewState.Yield ? true : null;
        if (TaskGrid == null)
            return;

        foreach (var task in Quest.Definition.QuestObserveTasks)
        {
            var offer = offerItems?.GetValueOrDefault(task);
            AddCell<DialogueQuestTaskContainer>(TaskGrid, ChooseTemplate(task, offer)).SetTask(new(Quest, task, offer));
        }

        TaskGrid.Reposition();
    }

    private SceneObject? ChooseTemplate(TaskDefinition task, OfferItem? offer)
    {
        var world = Facade.ItemManager;
        if (Quest.FinishedTaskIds.Contains(task.Id) || (Quest.IsAccepted() && task.IsCompleted(world, Quest.QuestTimeStart))
            || task.IsCompleted(world, world.CurrentTick))
        {
            return TaskCompletedBlueprint;
        }

        if (task is { LinkedCategoryDefinition: not null, LinkedShopDefinition: not null })
            return TaskUncompletedTakeMeThereBlueprint;
        if (offer != null)
            return offer.State == OfferState.OK ? TaskUncompletedAction : TaskUncompletedInactiveBlueprint;
        return TaskUncompletedBlueprint;
    }
}

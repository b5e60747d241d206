using static Tormelin.TutorialStepBase;

namespace Tormelin;

/// <summary>
/// Leads a new player. The lessons are ordinary quests; while one runs, its step points at what he has to use. Nothing is
/// stored: the rules announce every quest at each start.
/// </summary>
public sealed partial class TutorialMediator : ScenicMediator<TutorialMediator>
{
    public const uint MoveToolArtifactDefinitionId = KnownIds.MoveToolUsed;

    // By the quest's definition. A quest leaves it when it is done.
    private readonly Dictionary<uint, TutorialObserver> configuration = [];

    // Of the quest that began last: only it hears of buildings and buttons.
    private TutorialObserver? currentObserver;

    public InherenceDefinition ShopDefinition { get; set; } = null!;

    public PlayfieldItem PlayfieldItem { get; set; } = null!;

    public bool MoveToolEnabled { get; set; }

    /// <summary>Whether the quest that began last has all that it asks for. The rules tell so only some frames later.</summary>
    public bool IsCurrentQuestFulfilled => currentObserver?.Quest is not { } quest
        || quest.Definition.QuestObserveTasks.All(task => task.IsCompleted(Facade.ItemManager, quest.QuestTimeStart));

    /// <summary>What each step wants to be lit in the windows.</summary>
    internal Dictionary<TutorialStepBase, TutorialMarkers> Markers { get; } = [];

    /// <summary>Whether Bertolin has asked for the first light.</summary>
    private bool IsCastleExplained => configuration.GetValueOrDefault((uint)QuestDefinitionId.FirstLight) is not { Quest: null }
        || Facade.ItemManager.Quests.GetEntryByDefinition((uint)QuestDefinitionId.FirstLight) is not { QuestTimeFinished: 0 };

    public override void OnRegister() => View.RegisterObserver(this,
    [
        QuestViewStateChangedNotification.ID,
        QuestTaskFinishedNotification.ID,
        PlayfieldTileObjectViewStateChangedNotification.ID,
        PlayfieldTileObjectPlacedNotification.ID,
        ScenicDefaultCustomEventNotification.ID,
        ScenicIngameIconSelectedNotification.ID,
    ]);

    public override void Load()
    {
        TutorialCondition.ResetSections();
        ShopDefinition =
            Facade.DefinitionManager.Roots.Entries.OfType<InherenceDefinition>().First(shop => shop.Family == Family.InherenceShop);
        PlayfieldItem = Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;
        AddSteps();
        SetTutorialCastleBehaviour();
        UpdateTutorialMarketPlaceBehaviour(init: true);
        Facade.WindowManager.UnaskedEnded += HandleTold;
    }

    public override void HandleNotification(IViewNotification notification)
    {
        switch (notification)
        {
            case QuestViewStateChangedNotification changed:
                HandleQuest(changed.QuestItem);
                break;
            case QuestTaskFinishedNotification finished:
                configuration.GetValueOrDefault(finished.ParentQuestItem.Definition.Id)?.TaskProgress?.Invoke(finished.TaskDefinition.Id);
                break;
            case PlayfieldTileObjectViewStateChangedNotification changed:
                currentObserver?.TileObjectViewStateChanged?.Invoke(changed);
                break;
            case PlayfieldTileObjectPlacedNotification placed:
                NoteMove(placed);
                break;
            case ScenicDefaultCustomEventNotification custom:
                if (custom.Parameter is "TileObjectsEditStart" or "TileObjectsEditEnd")
                    MoveToolEnabled = custom.Parameter == "TileObjectsEditStart";
                currentObserver?.HandleCustomEvent?.Invoke(custom);
                break;
            // Many tap the arrow itself, and would be asked to fell the tree behind it.
            case ScenicIngameIconSelectedNotification { Id: IconId or "oneshot", Parent: TileObjectItem item }:
                Controller.ExecuteCommand(new PlayfieldChangeFocusListNotification { Items = [item] });
                break;
        }
    }

    /// <summary>The market stays shut until its quest has begun.</summary>
    /// <param name="init">At the start an open market has its usual tree already.</param>
    public void UpdateTutorialMarketPlaceBehaviour(bool init)
    {
        if (Facade.ItemManager.Quests.GetEntryByDefinition((uint)QuestDefinitionId.TutorialMarketPlace)?.IsAccepted() != true)
            SetBehaviour(TargetDefinitionId.MarketPlace, new TutorialMarketPlaceBehaviour());
        else if (!init)
            SetBehaviour(TargetDefinitionId.MarketPlace, new ScenicMarketPlaceBuildingBehaviour());
    }

    public void SetTutorialCastleBehaviour() => SetBehaviour(
        TargetDefinitionId.CastleTutorial02, new TutorialMainBuildingComposite(() => IsCastleExplained));

    private void HandleQuest(QuestItem quest)
    {
        uint id = quest.Definition.Id;
        if (configuration.TryGetValue(id, out var observer))
        {
            if (quest.ViewState == QuestViewState.Running)
            {
                if (!Facade.WindowManager.AwaitsUnasked(quest))
                    Begin(observer, quest);
            }
            else if (quest.ViewState is QuestViewState.Yield or QuestViewState.Completed)
            {
                // The step of a quest that was done before this start has shown nothing, and would take the arrows of the running one.
                if (observer.Quest != null)
                    observer.Disable();
                if (currentObserver == observer)
                    currentObserver = null;
                configuration.Remove(id);
            }
        }

        if (id == (uint)QuestDefinitionId.TutorialMarketPlace)
            UpdateTutorialMarketPlaceBehaviour(init: false);
    }

    private void Begin(TutorialObserver observer, QuestItem quest)
    {
        (currentObserver, observer.Quest) = (observer, quest);
        observer.Enable();
    }

    /// <summary>Nothing points at what has not been explained yet.</summary>
    private void HandleTold(object about)
    {
        if (about is QuestItem { ViewState: QuestViewState.Running } quest
            && configuration.TryGetValue(quest.Definition.Id, out var observer) && observer.Quest == null)
        {
            Begin(observer, quest);
        }
    }

    private void NoteMove(PlayfieldTileObjectPlacedNotification placed)
    {
        if (MoveToolEnabled && placed.PlayfieldItem.Equals(placed.PreviousRepositoryItem)
            && Facade.ItemManager.Artifacts.GetEntryByDefinition(MoveToolArtifactDefinitionId) == null)
        {
            Controller.ExecuteCommand(new PlayerBookNotification { DefinitionId = MoveToolArtifactDefinitionId, Amount = 1 });
        }
    }

    private void SetBehaviour(TargetDefinitionId building, TileObjectCompositeBaseView tree)
    {
        if (Facade.ItemManager.IdleBuildings.GetEntriesByDefinition((uint)building, includeArchive: false) is not [var item, ..])
            return;

        (tree.Mediator, tree.Item) = (this, item);
        View.SendNotification(new ScenicTileObjectUnregisterBehaviourNotification { TileObjectItem = item });
        View.SendNotification(new ScenicTileObjectRegisterBehaviourNotification { TileObjectItem = item, Composite = tree.Composite });
    }

    /// <summary>What the step of one quest hears.</summary>
    private sealed class TutorialObserver(Action enable, Action disable)
    {
        public Action Enable => enable;

        public Action Disable => disable;

        public Action<uint>? TaskProgress { get; init; }

        public Action<PlayfieldTileObjectViewStateChangedNotification>? TileObjectViewStateChanged { get; init; }

        public Action<ScenicDefaultCustomEventNotification>? HandleCustomEvent { get; init; }

        /// <summary>The step's quest, from the moment in which it runs.</summary>
        public QuestItem? Quest { get; set; }
    }
}

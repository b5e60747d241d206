/*
 * Supplies conditions and actions from which a subclass assembles its tree in Composite. A node
 * receives either a notification or the ViewEventArguments of a window's button as its context,
 * tests its type and content, and then calls the mediator, sends a command through its controller
 * or notifies the view. The mediator keeps the windows; here only the selected quest is remembered
 * between events, for buttons that carry no quest themselves.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>The nodes of the tree behind the big book and the windows of quests.</summary>
public abstract class QuestBookBehaviourBase
{
    /// <summary>
    /// Written when a notification opens a quest window and by the two selection actions;
    /// StartSelectedQuestItemAction reads it when the event names no quest.
    /// </summary>
    private QuestItem? selectedQuestItem;

    /// <summary>
    /// ScenicQuestMediator sets this before it reads Composite. The nodes look it up when they run,
    /// so it has to be set before the first event.
    /// </summary>
    public ScenicQuestMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected static Node IsOpenQuestBookNotificationDecorator(Node child) => Notifies<ScenicOpenQuestBookNotification>(child);

    protected static Node IsOpenQuestItemNotificationDecorator(Node child) => Notifies<ScenicOpenQuestItemNotification>(child);

    protected static Node IsChangedQuestItemCategoryDecorator(string categoryAsset, Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => changed.QuestItem.Definition.HasCategory(categoryAsset), child);

    /// <summary>Where it is the task of another quest to find this one in the book, it must not come by itself.</summary>
    protected Node IsChangedQuestNobodysTaskDecorator(Node child) => Notifies<QuestViewStateChangedNotification>(
        changed => !Mediator.Facade.ItemManager.Quests.GetSnapshot().Any(other =>
            other.Definition.QuestObserveTasks.Any(task => task.ObserveDefinitions.Contains(changed.QuestItem.Definition))),
        child);

    /// <summary>
    /// Counts windows of quests only: the book and the window held for rewards leave it false.
    /// </summary>
    protected Node IsQuestItemOpenDecorator(bool isOpen, Node child) => new Decorator(_ => Mediator.IsQuestItemOpen == isOpen, child);

    /// <summary>
    /// An event without a quest yields null, which equals no state, so the condition fails for it.
    /// </summary>
    protected static Node IsEventQuestItemViewStateDecorator(QuestViewState state, Node child) =>
        new Decorator(context => GetEventQuest(context)?.ViewState == state, child);

    /// <summary>
    /// The asset is compared with the end of the window's asset name, so a name without its prefix
    /// is enough.
    /// </summary>
    protected Node IsEventQuestItemOpenDecorator(string asset, Node child) =>
        new Decorator(context => GetEventQuest(context) is { } quest && Mediator.IsOpen(quest, asset), child);

    /// <summary>
    /// A missing quest and a null or empty outro tag all fail, because a comparison of null with 0
    /// is false.
    /// </summary>
    protected static Node HasEventQuestItemOutroDecorator(Node child) =>
        new Decorator(context => GetEventQuest(context)?.Definition.QuestLocalizationOutroTag.Length > 0, child);

    /// <summary>
    /// A task's button fails here although GetEventQuest would find its quest; this tells the two
    /// kinds of button apart.
    /// </summary>
    protected static Node IsEventObjectParameterTypeQuestItemDecorator(Node child) =>
        Is<ViewEventArguments>(arguments => arguments.ObjectParameter is QuestItem, child);

    protected static Node IsEventObjectParameterTypeTaskDecorator(Node child) =>
        Is<ViewEventArguments>(arguments => arguments.ObjectParameter is ViewQuestTaskEntity, child);

    /// <summary>
    /// Leaves out posts published on behalf of another parent.
    /// </summary>
    protected Node IsRewardPublishedParentDecorator(Node child) =>
        Notifies<SocialPublishedNotification>(published => published.Parent == Mediator, child);

    /// <summary>Whether none of these layers holds a window; one that does not exist holds none.</summary>
    protected Node IsUIContainerEmptyDecorator(string[] names, Node child) =>
        new Decorator(_ => names.All(name => Mediator.Facade.WindowManager.FindElement(name) is not { Children.Count: > 0 }), child);

    protected Node OpenQuestBookAction() => Handles<ScenicOpenQuestBookNotification>(open => Mediator.OpenQuestBook(open.AssetName));

    /// <summary>
    /// The assignment inside the argument selects the quest before its window opens, so that a
    /// start button without a parameter of its own already has a quest to fall back on.
    /// </summary>
    protected Node OpenNotifcationQuestItemViewAction() =>
        Handles<ScenicOpenQuestItemNotification>(open => Mediator.OpenQuestItem(selectedQuestItem = open.QuestItem, open.Asset));

    /// <summary>
    /// OpenUnasked may delay the window or drop it, so the opening is passed as a callback and not
    /// called here.
    /// </summary>
    protected Node OpenChangedQuestItemViewAction(string asset) => Handles<QuestViewStateChangedNotification>(changed =>
        Mediator.OpenUnasked(changed, () => Mediator.OpenQuestItem(changed.QuestItem, asset)));

    protected Node OpenQuestItemViewAction(string asset) => WithParameter<QuestItem>(quest => Mediator.OpenQuestItem(quest, asset));

    protected Node OpenQuestRewardViewAction(string asset) => WithParameter<QuestItem>(quest => Mediator.OpenQuestReward(quest, asset));

    protected Node AutoOpenQuestRewardViewAction(string asset) => Handles<QuestViewStateChangedNotification>(changed =>
        Mediator.OpenUnasked(changed, () => Mediator.OpenQuestReward(changed.QuestItem, asset)));

    /// <summary>Of those that were done before this start, only one has thanked by itself.</summary>
    protected Node OpenNextYieldingQuestAction(string categoryAsset, string asset) => WithParameter<QuestItem>(paid =>
    {
        // The quest just paid may still be in Yield at this point and would otherwise be found
        // again. The first match in the snapshot's order wins.
        var next = Mediator.Facade.ItemManager.Quests.GetSnapshot().FirstOrDefault(quest =>
            quest != paid && quest.ViewState == QuestViewState.Yield && quest.Definition.HasCategory(categoryAsset));
        if (next != null)
            Mediator.OpenQuestItem(next, asset);
    });

    protected Node SetChangedSelectedQuestItemAction() => WithChanged(quest => selectedQuestItem = quest);

    /// <summary>
    /// Also clears the selection: an event without a QuestItem as its parameter, such as a task's
    /// button, stores null.
    /// </summary>
    protected Node SetSelectedQuestItemAction() =>
        new TreeAction(context => selectedQuestItem = (context as ViewEventArguments)?.ObjectParameter as QuestItem);

    /// <summary>The button's own quest comes first: with two windows open, the selected one may be the other.</summary>
    protected Node StartSelectedQuestItemAction() => new TreeAction(context =>
    {
        // A task's button counts as well, through the quest of its task. With neither an event
        // quest nor a selected one, nothing is sent.
        if ((GetEventQuest(context) ?? selectedQuestItem) is { } quest)
            Apply(quest);
    });

    /// <summary>
    /// Sends the same ApplyEvent as StartSelectedQuestItemAction, but never falls back to the
    /// selected quest.
    /// </summary>
    protected Node ApplyStoryRewardAction() => WithParameter<QuestItem>(Apply);

    protected Node CloseChangedQuestItemViewAction() => WithChanged(quest => Mediator.CloseQuestItem(quest));

    protected Node CloseAllAction() => new TreeAction(_ => Mediator.CloseAll());

    protected Node CloseQuestBookAction() => new TreeAction(_ => Mediator.CloseQuestBook());

    protected Node CloseRewardAction() => new TreeAction(_ => Mediator.CloseReward());

    protected Node PublishStoryRewardAction() => WithParameter<QuestItem>(quest => Mediator.PublishQuestItem(quest));

    protected Node RewardPublishedAction() => new TreeAction(_ => Mediator.RewardPublished());

    protected Node RewardPublishFailedAction() => new TreeAction(_ => Mediator.RewardPublishFailed());

    protected Node TaskOfferExecuteAction() => WithParameter<ViewQuestTaskEntity>(entry =>
    {
        // The check has to come first, since the command takes OfferItem as present.
        if (entry.HasOffer())
        {
            Mediator.Controller.ExecuteCommand(new QuestTaskOfferExecuteNotification
            {
                OfferItem = entry.OfferItem!,
                TaskDefinition = entry.TaskDefinition,
                ParentQuestItem = entry.QuestItem,
            });
        }
    });

    protected Node TakeMeThereTaskAction() => WithParameter<ViewQuestTaskEntity>(TakeMeThere);

    /// <summary>Ends moving and placing.</summary>
    protected Node TileObjectToolDisableAction() => new TreeAction(_ =>
    {
        Mediator.View.SendNotification(new ScenicDefaultCustomEventNotification { Parameter = "TileObjectsEditEnd" });
        Mediator.View.SendNotification(new ScenicTileObjectPlaceOfferDisableNotification());
    });

    /// <summary>
    /// Notifications are not ViewEventArguments, so they give null here; nodes that react to a
    /// changed quest read it from the notification instead.
    /// </summary>
    private static QuestItem? GetEventQuest(object context) => (context as ViewEventArguments)?.ObjectParameter switch
    {
        QuestItem quest => quest,
        ViewQuestTaskEntity entry => entry.QuestItem,
        _ => null,
    };

    private static Decorator WithChanged(Action<QuestItem> action) =>
        Handles<QuestViewStateChangedNotification>(changed => action(changed.QuestItem));

    /// <summary>
    /// A context of another type, or a parameter that is null or not a T, makes the action do
    /// nothing.
    /// </summary>
    private static TreeAction WithParameter<T>(Action<T> action) => new(context =>
    {
        if (context is ViewEventArguments { ObjectParameter: T parameter })
            action(parameter);
    });

    /// <summary>
    /// Changes no state here: the quest is named as the actor and the event goes out as a command
    /// through the controller.
    /// </summary>
    private void Apply(QuestItem quest) => Mediator.Controller.ExecuteCommand(
        new BehaviourFireEventRegisteredNotification { BehaviourActor = quest, BehaviourTreeEvent = new ApplyEvent() });

    /// <summary>
    /// An errand points at a building that stands already, and so does an upgrade, and a wish for birds at their aviary; a wish for
    /// one land points at what looks out of its mist. Everything else leads to the shop.
    /// </summary>
    private void TakeMeThere(ViewQuestTaskEntity entry)
    {
        // Both links are required, the same condition under which DialogueQuestItemDetail picks
        // its "take me there" row.
        if (entry.TaskDefinition is not { LinkedShopDefinition: { } shop, LinkedCategoryDefinition: { } category } task)
            return;

        // Looks at the first observed definition alone. A building of level 3 counts as standing;
        // one of level 1 does not, so outside an errand it goes to FindLandmark, finds nothing
        // there and ends in the shop.
        bool stands = task.ObserveDefinitions is [TileObjectDefinition { BuildingLevel: > 1 } or WidgetDefinition, ..];
        // The conditional is evaluated first and its result tested for null, so a failed search of
        // either kind falls through to the shop.
        if ((stands || entry.QuestItem.Definition.Family == Family.QuestNpc ? FindBuilding(task) : FindLandmark(task)) is { } building)
        {
            Mediator.PointAt(building);
            return;
        }

        // Also reached when a building was expected but is not on the active playfield. The
        // highlighted offers travel with the category as the second parameter.
        Mediator.View.SendNotification(new ScenicShopEventNotification
        {
            Event = ViewEventAction.SelectCategory,
            ShopDefinition = shop,
            ObjectParameters = [category, task.HighlightOffers.ToArray()],
        });
    }

    /// <summary>
    /// Observed definitions are tried before the highlighted offers, and the first with an item on
    /// the playfield decides. Upgraded items are accepted too. Without an active playfield the
    /// result is null.
    /// </summary>
    private TileObjectItem? FindBuilding(TaskDefinition task) =>
        Mediator.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield is { } playfield
            ? task.ObserveDefinitions.Concat(task.HighlightOffers.Select(offer => offer.OfferedDefinition)).OfType<TileObjectDefinition>()
                .Select(definition => definition.GetItemOnPlayfield(playfield, includeUpgraded: true)).FirstOrDefault(item => item != null)
            : null;

    /// <summary>
    /// The pattern needs exactly one observed definition: a task for two zones gives null and leads
    /// to the shop. The building's footprint must lie within the zone's area.
    /// </summary>
    private TileObjectItem? FindLandmark(TaskDefinition task) => task.ObserveDefinitions is [PlayfieldZoneDefinition land]
        ? Mediator.Facade.ItemManager.TileObjects.GetSnapshot().FirstOrDefault(item =>
            item.Definition.Family == Family.IdleBuildingEnvironmentStatic && land.Area.Contains(item.Footprint))
        : null;
}

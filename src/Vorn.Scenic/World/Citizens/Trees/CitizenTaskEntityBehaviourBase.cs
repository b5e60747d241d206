/*
 * Provides the steps in the life of one wish, for a subclass to join in Composite. The tree first
 * hears an AddTaskEvent, can request offers, and starts the wish with a payable one, which sets
 * the offer and the countdown. Icons, prompts and the citizen's behaviour are changed by sending
 * notifications. The owner given with an offer request decides which test recognises the answer:
 * Entity for creating and refreshing, the citizen for the attempt to execute. RemoveTaskAction
 * ends the wish and, with it, the tree.
 */
using Common.Tree;
using Common.Utility;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>Nodes for the course of one wish. Its tree hears what concerns all wishes, so most tests ask whether it is meant.</summary>
public abstract class CitizenTaskEntityBehaviourBase
{
    public required ScenicCitizenTaskMediator Mediator { get; set; }

    public required ViewCitizenTaskEntity Entity { get; set; }

    public abstract Node Composite { get; }

    /// <summary>
    /// The cast holds because the view component creates a wish from a CharacterItem.
    /// </summary>
    private CharacterItem Citizen => (CharacterItem)Entity.ParentItem;

    /// <summary>
    /// Tests the lock but not whose wish it is; IsTaskExpiredEventOwnerDecorator does that.
    /// </summary>
    protected static Node IsExpiredTaskNotLockedDecorator(Node child) => Is<TaskExpiredEvent>(ended => !ended.TaskEntity.IsLocked, child);

    protected Node IsAddTaskEventOwnerDecorator(Node child) => Is<AddTaskEvent>(added => added.Task == Entity, child);

    protected Node IsTaskExpiredEventOwnerDecorator(Node child) => Is<TaskExpiredEvent>(ended => ended.TaskEntity == Entity, child);

    protected Node IsOfferCreatedOwnerDecorator(Node child) =>
        Notifies<OfferCreatedNotification>(created => created.Owner == Entity, child);

    protected Node IsOfferUpdatedOwnerDecorator(Node child) =>
        Notifies<OfferUpdatedNotification>(updated => updated.Owner == Entity, child);

    /// <summary>Whether it is the answer to an attempt to grant the wish.</summary>
    protected Node IsParentOfferUpdatedOwnerDecorator(Node child) =>
        Notifies<OfferUpdatedNotification>(updated => Citizen.Equals(updated.Owner), child);

    /// <summary>
    /// Goes by the offer, not by an owner, so it does not matter who had it executed.
    /// </summary>
    protected Node HasOfferExecutedItemDecorator(Node child) =>
        Notifies<OfferExecutedNotification>(executed => executed.OfferItem.Equals(Entity.OfferItem), child);

    protected Node IsSelectedIconParentDecorator(Node child) =>
        Notifies<ScenicIngameIconSelectedNotification>(icon => Citizen.Equals(icon.Parent), child);

    protected Node IsCustomEventOwnerDecorator(Node child) =>
        Notifies<ScenicDefaultCustomEventNotification>(custom => custom.Owner == Entity, child);

    protected Node IsTaskStartedDecorator(Node child) => new Decorator(_ => Entity.IsStarted, child);

    /// <summary>Whether no window about it is open, or opening.</summary>
    protected Node IsTaskNotLockedDecorator(Node child) => new Decorator(_ => !Entity.IsLocked, child);

    /// <summary>
    /// The expiry event comes once, even while the wish is locked, so after unlocking this test can
    /// find a wish whose time ran out meanwhile. Before the start Timer is 0, which does not count
    /// as expired.
    /// </summary>
    protected Node IsTaskExpiredDecorator(Node child) => new Decorator(_ => Entity.IsExpired, child);

    protected Node HasValidTaskDecorator(Node child) => new Decorator(_ => Entity.HasTask(), child);

    /// <param name="name">The resource's asset.</param>
    protected Node HasResourceStockAmountDecorator(string name, int min, int max, Node child) =>
        new Decorator(_ => Mediator.Facade.ItemManager!.Resources.FindStock(name) is { } stock && stock >= min && stock <= max, child);

    /// <summary>Whether the offer could be had with this amount of the resource with that asset.</summary>
    protected Node IsOfferRequirementAmountDecorator(string name, int amount, Node child) => new Decorator(
        _ => Entity.OfferItem?.Definition.Requirements.FirstOrDefault(needed => needed.ObserveDefinitions.FirstOrDefault()?.Asset == name)
            is { } requirement && requirement.ObserveMinimumAmount <= amount && amount <= requirement.ObserveMaximumAmount,
        child);

    /// <summary>Most wishes belong to another level or mood and could never be chosen; no offers are made of those.</summary>
    protected Node SendCreateTaskOffersAction() => Executes(() => new OfferCreateListNotification
    {
        Definitions =
        [
            .. Mediator.Facade.DefinitionManager!.Offers.GetEntriesByFamily(Family.OfferSupport)
                .Where(offer => offer.FulfilsAllRequirements(Mediator.Facade.ItemManager!)),
        ],
        Owner = Entity,
    });

    /// <summary>Begins with one of the offers that the player can pay, if there is any.</summary>
    /// <param name="duration">In seconds.</param>
    protected Node StartCreatedOfferTaskAction(float duration) => Handles<OfferCreatedNotification>(created =>
    {
        // With no payable offer the wish stays unstarted: OfferItem remains null,
        // HasValidTaskDecorator fails and no time runs, so no expiry will end it.
        if (created.OfferItems.Where(offer => offer.State == OfferState.OK).ToArray() is { Length: > 0 } possible)
            Mediator.StartTask(Citizen, RandomHelper.GetRandomArrayEntry(possible), duration);
    });

    /// <summary>
    /// Entity as owner leads the answer to IsOfferUpdatedOwnerDecorator. The wish must have
    /// started, or there is no offer to send.
    /// </summary>
    protected Node UpdateOfferAction() =>
        Executes(() => new OfferUpdateSingleNotification { OfferItem = Entity.OfferItem!, Owner = Entity });

    /// <summary>
    /// The citizen as owner keeps this answer apart from a mere refresh:
    /// IsParentOfferUpdatedOwnerDecorator recognises it, IsOfferUpdatedOwnerDecorator does not.
    /// </summary>
    protected Node SendExecuteOfferAction() =>
        Executes(() => new OfferExecuteNotification { OfferItem = Entity.OfferItem!, Owner = Citizen });

    /// <summary>
    /// Sets the icon at the citizen; despite the name, no item is added.
    /// </summary>
    protected Node SendAddItemAction(string asset) => Sends(() => new ScenicIngameIconSetNotification { Item = Citizen, Asset = asset });

    protected Node SendRemoveIconAction() => Sends(() => new ScenicIngameIconRemoveNotification { Item = Citizen });

    /// <summary>
    /// Replaces the lasting behaviour, whereas the one-shot below interrupts it and lets it return.
    /// </summary>
    protected Node SendChangeBehaviourAction(string citizenBehaviour) =>
        Sends(() => new ScenicCitizenChangeBehaviourNotification { CharacterItem = Citizen, Behaviour = citizenBehaviour });

    protected Node SendOneShotBehaviourAction(string citizenBehaviour) =>
        Sends(() => new ScenicCitizenOneShotBehaviourNotification { CharacterItem = Citizen, Behaviour = citizenBehaviour });

    /// <summary>
    /// Keeps the prompt in Entity while building the notification, so that RemoveTaskAction can
    /// close it later.
    /// </summary>
    protected Node OpenTaskPromptAction(string asset, string icon) => Sends(() => new ScenicOpenPromptNotification(
        Entity.Prompt = new ScenicPromptOfferItemViewComponent(Mediator.Facade, asset, Entity.OfferItem!, icon), Entity, [Entity]));

    protected Node OpenDeficienciesPromptAction(string asset, string icon) => Sends(() => new ScenicOpenPromptNotification(
        new ScenicPromptChargeDeficienciesViewComponent(Mediator.Facade, asset, icon, Entity.OfferItem!), Entity));

    protected Node LockTaskAction() => new TreeAction(_ => Entity.IsLocked = true);

    /// <summary>
    /// Does not repeat an expiry event that passed while the wish was locked;
    /// IsTaskExpiredDecorator reveals that case.
    /// </summary>
    protected Node UnlockTaskAction() => new TreeAction(_ => Entity.IsLocked = false);

    /// <summary>The citizen is idle again, an open window about his wish closes, and this tree ends.</summary>
    protected Node RemoveTaskAction() => new TreeAction(_ =>
    {
        Entity.Prompt?.SendEvent(Entity.Prompt, new ViewEventArguments(ViewEventAction.Close));
        // Comes last, because the mediator then disposes the tree that this node belongs to.
        Mediator.RemoveTask(Citizen);
    });

    /// <summary>
    /// The function runs with the node, not when the tree is composed, because Entity.OfferItem is
    /// still null at that time.
    /// </summary>
    private TreeAction Sends(Func<IViewNotification> notification) => new(_ => Mediator.View.SendNotification(notification()));

    private TreeAction Executes(Func<IControllerNotification> notification) => new(_ => Mediator.Controller.ExecuteCommand(notification()));
}

/*
 * Supplies the building blocks from which a subclass puts together the tree in Composite. The tree
 * is ticked with a context object: a notification, a click or a wish to execute an offer.
 * Decorators test that context or the mediator's state and guard a child node; actions cast the
 * context and call the mediator. An action therefore belongs below a guard, or in a place, that
 * lets only its own kind of context through.
 */
using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Tormelin;

/// <summary>Nodes for the tree that decides what the windows of tile objects do.</summary>
public abstract class UIPopupItemInfoBehaviourBase
{
    /// <summary>
    /// Set by the mediator's Load. The nodes read it when they run, not when they are made.
    /// </summary>
    public ScenicPopupTileObjectMediator Mediator { get; set; } = null!;

    public abstract Node Composite { get; }

    protected static Node IsOpenPopupItemInfoNotificationDecorator(Node child) =>
        new Decorator(context => context is NotificationEvent { Notification: ScenicOpenPopupTileObjectNotification }, child);

    protected static Node IsExecuteOfferEventUpgradeOfferDecorator(Node child) => IsOfferFamily(Family.OfferConstruct, child);

    protected static Node IsExecuteOfferEventProduceOfferDecorator(Node child) => IsOfferFamily(Family.OfferProduce, child);

    /// <summary>
    /// Goes by what is offered and not by the offer's family, unlike the two decorators above.
    /// </summary>
    protected static Node IsExecuteOfferEventWidgetOfferChoice(Node success, Node fail) =>
        new Choice(context => context is ExecuteOfferEvent { Offer.Definition.OfferedDefinition: WidgetDefinition }, success, fail);

    protected Node HasNoOpenPopupsDecorator(Node child) => new Decorator(_ => Mediator.ViewComponents.Count == 0, child);

    /// <summary>
    /// Offers can be created for other owners too, such as the cage when a bird is released; only
    /// those for a popup of this very mediator pass.
    /// </summary>
    protected Node IsOfferCreatedOwnerDecorator(Node child) => new Decorator(
        context => context is NotificationEvent { Notification: OfferCreatedNotification created }
            && created.Owner is ScenicPopupTileObjectComponentBase popup && popup.ParentMediator == Mediator,
        child);

    protected Node IsCustomEventOwnerDecorator(Node child) => new Decorator(
        context => context is NotificationEvent { Notification: ScenicDefaultCustomEventNotification custom } && custom.Owner == Mediator,
        child);

    /// <summary>
    /// With no current item the comparison is with null, so the child does not run.
    /// </summary>
    protected Node IsCurrentItemFamilyDecorator(Family family, Node child) =>
        new Decorator(_ => Mediator.CurrentItem?.Definition.Family == family, child);

    /// <summary>
    /// Room for one more is needed: with a maximum of 3, a cage holding 2 passes and one holding 3
    /// does not.
    /// </summary>
    protected Node IsWidgetOfferValidDecorator(int maxWidgets, Node child) => new Decorator(
        _ => Mediator.Facade.ItemManager.Widgets.GetSnapshot().Count(it => it.WidgetOwnerItemId == Mediator.CurrentItem?.Id) < maxWidgets,
        child);

    /// <summary>
    /// The identifier picks the kind of window and the asset its looks; the mediator turns away an
    /// item that is no tile object.
    /// </summary>
    protected Node OpenAction() =>
        Hears<ScenicOpenPopupTileObjectNotification>(open => Mediator.Open(open.Identifier, open.Asset, open.Item, open.I18nPlaceholders));

    protected Node CloseActionLast() => new TreeAction(_ => Mediator.CloseLast());

    protected Node CloseAllAction() => new TreeAction(_ => Mediator.CloseAll());

    /// <summary>
    /// Needs the earlier state as well as the building, since the mediator judges by where the
    /// building came from.
    /// </summary>
    protected Node CloseDependingViewStateAction() => Hears<PlayfieldTileObjectViewStateChangedNotification>(
        changed => Mediator.CloseDependingViewState(changed.TileObjectItem, changed.PreviousViewState));

    /// <summary>
    /// Answers a request without definitions. SendCreateEventOfferItems would find no group there
    /// and send nothing, and the window, which counts on one answer, would not load.
    /// </summary>
    protected Node CreateZeroOfferItemsAction() => On<CreateOfferItemsEvent>(request => Mediator.OnOfferCreated([], request.Owner));

    /// <summary>Upgrades come in a delivery of their own, since the building is traded in for them.</summary>
    protected Node SendCreateEventOfferItems() => On<CreateOfferItemsEvent>(request =>
    {
        // Has to split the offers just as the popup's Open counts them: three boosts and one
        // upgrade make two groups, two commands and two expected deliveries.
        var groups = request.OfferDefinitions.GroupBy(offer => offer.Family == Family.OfferConstruct);
        // The key is true for upgrades, and true sorts above false, so they are asked for first.
        foreach (var group in groups.OrderByDescending(group => group.Key))
        {
            Mediator.Controller.ExecuteCommand(new OfferCreateListNotification
            {
                Definitions = [.. group],
                Owner = request.Owner,
                TradeIns = group.Key ? request.TradeIns : [],
            });
        }
    });

    protected Node HandleOfferCreatedAction() =>
        Hears<OfferCreatedNotification>(created => Mediator.OnOfferCreated(created.OfferItems, created.Owner));

    /// <summary>
    /// Passes on the owner of the booking too, so that the dialogue can tell what the offer was
    /// for.
    /// </summary>
    protected Node HandleOfferExecutedAction() =>
        Hears<OfferExecutedNotification>(done => Mediator.OnOfferExecuted(done.OfferItem, done.BookedItem, done.ParentOwner));

    /// <summary>
    /// The general way to pay, and the only one of these four that hands on the event for the
    /// building's tree.
    /// </summary>
    protected Node ExecuteOfferAction() => On<ExecuteOfferEvent>(wish => Mediator.ExecuteOffer(wish.Offer, wish.Event));

    /// <summary>
    /// Belongs below the upgrade decorator, as the mediator throws on an offer of another family.
    /// The same holds for the produce action and its decorator.
    /// </summary>
    protected Node ExecuteUpgradeOfferAction() => On<ExecuteOfferEvent>(wish => Mediator.ExecuteUpgradeOffer(wish.Offer));

    protected Node ExecuteProduceOfferAction() => On<ExecuteOfferEvent>(wish => Mediator.ExecuteProduceOffer(wish.Offer));

    protected Node ExecuteWidgetOfferAction() => On<ExecuteOfferEvent>(wish => Mediator.ExecuteWidgetOffer(wish.Offer));

    /// <summary>
    /// Shows what is lacking for the offer. The offer goes along a second time as the prompt's
    /// argument.
    /// </summary>
    protected Node OpenDeficienciesPromptAction(string asset, string icon) => On<ExecuteOfferEvent>(wish =>
        Mediator.OpenPrompt(new ScenicPromptChargeDeficienciesViewComponent(Mediator.Facade, asset, icon, wish.Offer), wish.Offer));

    /// <summary>
    /// Works for a click on any definition, as the type asked for is RootDefinition.
    /// </summary>
    protected Node OpenResourceInfoAction(string asset) => About<RootDefinition>(resource =>
        Mediator.OpenPrompt(new ScenicPromptCurrencyInfoViewComponent(Mediator.Facade, Mediator.Controller, asset, "", resource)));

    protected Node RemoveWidgetAction() => About<WidgetItem>(widget => Mediator.RemoveWidget(widget));

    protected Node AdvertisementBoostAction() => new TreeAction(_ => Mediator.ExecuteAdvertisementBoost());

    /// <summary>
    /// The first of two rounds through the tree: the mediator updates the offer and ticks again
    /// with an ExecuteOfferEvent, which one of the execute actions then has to take up.
    /// </summary>
    protected Node ApplyEventAction() => About<OfferItem>(offer => Mediator.ApplyEvent(offer));

    /// <summary>
    /// Also comes back as an ExecuteOfferEvent, but with the offer as it was clicked, without an
    /// update before.
    /// </summary>
    protected Node BoostEventAction() => About<OfferItem>(offer => Mediator.BoostEvent(offer));

    /// <summary>
    /// Only brings the offer up to date and buys nothing; the mediator is named as the owner.
    /// </summary>
    protected Node UpdateBoostEventOfferAction() => About<OfferItem>(offer =>
        Mediator.Controller.ExecuteCommand(new OfferUpdateSingleNotification { OfferItem = offer, Owner = Mediator }));

    private static Decorator IsOfferFamily(Family family, Node child) =>
        new(context => context is ExecuteOfferEvent wish && wish.Offer.Definition.Family == family, child);

    /// <summary>
    /// The cast is a hard one: a context of another type throws instead of being passed over.
    /// </summary>
    private static TreeAction On<T>(Action<T> action) => new(context => action((T)context));

    /// <summary>
    /// Casts twice, first the context and then the notification inside it, so a guard has to have
    /// checked both.
    /// </summary>
    private static TreeAction Hears<T>(Action<T> action) => On<NotificationEvent>(heard => action((T)heard.Notification));

    /// <summary>A click that is about nothing of this kind does nothing.</summary>
    private static TreeAction About<T>(Action<T> action) => On<ViewEventArguments>(click =>
    {
        if (click.ObjectParameter is T subject)
            action(subject);
    });
}

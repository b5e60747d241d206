/*
 * Builds behaviour tree nodes that test the event a tree is run with before their child gets its
 * turn. The plain ones ask for the event's type through Is, others add a condition on its content.
 * Tests on an offer inside ViewEventArguments go through HasViewEventOffer, while
 * ExecuteOfferEvent carries its offer in a property of its own.
 */
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: what the player did in a window, and what one part of the view tells another.</remarks>
public static partial class GeneralComposites
{
    public static Node IsScenicEventArguments(Node child) => Is<ViewEventArguments>(child);

    public static Node IsScenicEventArgumentAction(ViewEventAction action, Node child) =>
        Is<ViewEventArguments>(arguments => arguments.Event == action, child);

    /// <summary>
    /// Compares the whole string, case included, and does not look at the action; nest it with
    /// IsScenicEventArgumentAction to ask for both.
    /// </summary>
    public static Node IsViewEventStringParameterAction(string parameter, Node child) =>
        Is<ViewEventArguments>(arguments => arguments.StringParameter == parameter, child);

    public static Node IsViewEventOfferStateDecorator(OfferState state, Node child) =>
        HasViewEventOffer(offer => offer.State == state, child);

    /// <summary>
    /// Tests what the offer gives, not the offer's own definition. Derived definitions match too,
    /// and null does not.
    /// </summary>
    public static Node IsViewEventOfferTileObjectDecorator(Node child) =>
        HasViewEventOffer(offer => offer.Definition.OfferedDefinition is TileObjectDefinition, child);

    /// <summary>
    /// One matching id is enough; an empty array matches no offer.
    /// </summary>
    public static Node IsViewEventOfferDefinitionIdDecorator(uint[] ids, Node child) =>
        HasViewEventOffer(offer => ids.Contains(offer.Definition.Id), child);

    /// <summary>
    /// An offer may have several owners, and one with this id is enough; without owners the test
    /// fails.
    /// </summary>
    public static Node HasViewEventOfferOwnerDefinitionIdDecorator(uint ownerDefinitionId, Node child) =>
        HasViewEventOffer(offer => offer.Definition.OfferOwnerDefinitions.Any(owner => owner.Id == ownerDefinitionId), child);

    public static Node ViewEventOfferContainsDeficienciesDecorator(string[] currencyAssets, Node child) =>
        HasViewEventOffer(offer => LacksAny(offer, currencyAssets), child);

    public static Node IsInitializeEvent(Node child) => Is<InitializeEvent>(child);

    public static Node IsCancelEvent(Node child) => Is<CancelEvent>(child);

    public static Node IsDestructEvent(Node child) => Is<ViewDestructEvent>(child);

    public static Node IsTileObjectPlaceEvent(Node child) => Is<TileObjectPlaceEvent>(child);

    public static Node IsRepresentationLoadedEventDecorator(Node child) => Is<RepresentationLoadedEvent>(child);

    /// <summary>
    /// Is&lt;object&gt; lets the lambda choose between two event types. A
    /// TileObjectBehaviourTreeEvent passes only with ViewStateChanged, a RepresentationLoadedEvent
    /// in any case.
    /// </summary>
    public static Node IsRepresentationLoadedOrViewStateChangedEventDecorator(Node child) => Is<object>(
        context => context is RepresentationLoadedEvent
            or TileObjectBehaviourTreeEvent { Event: TileObjectBehaviourTreeEventType.ViewStateChanged },
        child);

    public static Node IsPlayfieldZoneSelectedEventDecorator(Node child) => Is<PlayfieldZoneSelectedEvent>(child);

    public static Node IsCreateOfferItemsEvent(Node child) => Is<CreateOfferItemsEvent>(child);

    /// <summary>
    /// Passes for an event with no definitions and fails from the first one on.
    /// </summary>
    public static Node IsCreateOfferItemsEmptyDecorator(Node child) =>
        Is<CreateOfferItemsEvent>(wanted => !wanted.OfferDefinitions.Any(), child);

    public static Node IsExecuteOfferEvent(Node child) => Is<ExecuteOfferEvent>(child);

    public static Node IsExecuteOfferEventStateDecorator(OfferState state, Node child) =>
        Is<ExecuteOfferEvent>(wanted => wanted.Offer.State == state, child);

    public static Node ExecuteOfferEventContainsDeficienciesDecorator(string[] currencyAssets, Node child) =>
        Is<ExecuteOfferEvent>(wanted => LacksAny(wanted.Offer, currencyAssets), child);

    /// <summary>
    /// When ObjectParameter is null or something other than an offer, the result is false and the
    /// test is not run, so the tests above can use the offer without checking it.
    /// </summary>
    private static Node HasViewEventOffer(Func<OfferItem, bool> test, Node child) =>
        Is<ViewEventArguments>(arguments => arguments.ObjectParameter is OfferItem offer && test(offer), child);
}

/*
 * Builds behaviour tree nodes that test notifications about offers, quests and social posts before
 * their child gets its turn. A creation notification carries a list of offers, an update just one,
 * so the creation tests must pick from the list while the update tests read their offer directly.
 * The test for charges is the exception among them, as it searches all created offers. Quest tests
 * can look at the state before the change as well as at the present one.
 */
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: offers, quests and posts. Of several offers that were created together the first one counts.</remarks>
public static partial class GeneralComposites
{
    public static Node IsOfferCreatedNotificationDecorator(Node child) => Notifies<OfferCreatedNotification>(child);

    /// <summary>
    /// With two new offers of which only the second has the state, the test fails. An empty list
    /// fails too, without an error.
    /// </summary>
    public static Node IsCreatedOfferStateDecorator(OfferState state, Node child) =>
        Notifies<OfferCreatedNotification>(created => created.OfferItems is [var first, ..] && first.State == state, child);

    /// <summary>
    /// Deficiencies of later offers in the list go unnoticed, because LacksAny sees only the first.
    /// </summary>
    public static Node CreatedOfferContainsDeficienciesDecorator(string[] currencyAssets, Node child) =>
        Notifies<OfferCreatedNotification>(created => created.OfferItems is [var first, ..] && LacksAny(first, currencyAssets), child);

    /// <summary>Whether one of the offers costs more than a deposit.</summary>
    public static Node HaveCreatedOfferItemsNoBailmentChargesDecorator(Node child) => Notifies<OfferCreatedNotification>(
        created => created.OfferItems.Any(offer =>
            offer.Definition.OfferChargeDefinitions.Any(charge => charge.Family != Family.ChargeBailment)),
        child);

    public static Node IsOfferUpdatedNotificationDecorator(Node child) => Notifies<OfferUpdatedNotification>(child);

    public static Node IsUpdatedOfferStateDecorator(OfferState state, Node child) =>
        Notifies<OfferUpdatedNotification>(updated => updated.OfferItem.State == state, child);

    /// <summary>
    /// Passes from an exceeding amount of 1 upwards; 0 means that the limit is kept.
    /// </summary>
    public static Node IsUpdatedOfferExceedsLimitDecorator(Node child) =>
        Notifies<OfferUpdatedNotification>(updated => updated.OfferItem.ExceedLimitAmount > 0, child);

    public static Node UpdatedOfferContainsDeficienciesDecorator(string[] currencyAssets, Node child) =>
        Notifies<OfferUpdatedNotification>(updated => LacksAny(updated.OfferItem, currencyAssets), child);

    public static Node IsOfferExecutedNotificationDecorator(Node child) => Notifies<OfferExecutedNotification>(child);

    public static Node IsQuestTaskFinishedNotificationDecorator(Node child) => Notifies<QuestTaskFinishedNotification>(child);

    public static Node IsQuestViewStateChangedNotificationDecorator(Node child) => Notifies<QuestViewStateChangedNotification>(child);

    /// <summary>
    /// Reads the present state from the quest itself, whereas the previous one comes from the
    /// notification. Nest this with IsChangedQuestPreviousViewStateDecorator to catch one
    /// particular transition.
    /// </summary>
    public static Node IsChangedQuestViewStateDecorator(QuestViewState state, Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => changed.QuestItem.ViewState == state, child);

    public static Node IsChangedQuestPreviousViewStateDecorator(QuestViewState state, Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => changed.PreviousViewState == state, child);

    /// <summary>
    /// Still asks for a quest notification, so it is not true of just anything that lacks this
    /// previous state.
    /// </summary>
    public static Node IsNotChangedQuestPreviousViewStateDecorator(QuestViewState state, Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => changed.PreviousViewState != state, child);

    /// <summary>
    /// One matching family is enough; an empty array matches no quest.
    /// </summary>
    public static Node IsChangedQuestFamilyDecorator(Family[] families, Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => families.Contains(changed.QuestItem.Definition.Family), child);

    /// <summary>
    /// An empty tag counts as having no outro.
    /// </summary>
    public static Node HasChangedQuestOutroDecorator(Node child) =>
        Notifies<QuestViewStateChangedNotification>(changed => changed.QuestItem.Definition.QuestLocalizationOutroTag.Length > 0, child);

    /// <summary>
    /// Takes a post whatever its result; the node below tells success from the rest.
    /// </summary>
    public static Node IsSocialPublishedNotificationDecorator(Node child) => Notifies<SocialPublishedNotification>(child);

    /// <param name="result">True asks for a post that was published, false for all others.</param>
    public static Node IsSocialPublishedNotificationResultDecorator(bool result, Node child) =>
        Notifies<SocialPublishedNotification>(published => (published.Result == SocialResult.Success) == result, child);
}

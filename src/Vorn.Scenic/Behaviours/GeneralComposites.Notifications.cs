/*
 * Builds behaviour tree nodes that test a notification before their child gets its turn. The plain
 * ones hand only a type to Notifies; the others add a condition on what the notification carries.
 * Conditions combine by nesting, one node being the child of another. Changes of user data come in
 * two kinds, one for updated values and one for manager entries, and each has its own nodes.
 */
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: notifications that a mediator hands to its tree.</remarks>
public static partial class GeneralComposites
{
    public static Node IsViewStartedNotificationDecorator(Node child) => Notifies<ViewStartedNotification>(child);

    public static Node IsCharacterCreatedNotificationDecorator(Node child) => Notifies<CharacterCreatedNotification>(child);

    public static Node IsIconSelectedNotificationDecorator(Node child) => Notifies<ScenicIngameIconSelectedNotification>(child);

    public static Node IsDisplayObjectChangedNotificationDecorator(Node child) => Notifies<ScenicDisplayObjectChangedNotification>(child);

    public static Node IsFocusListChangedDecorator(Node child) => Notifies<PlayfieldFocusListChangedNotification>(child);

    public static Node IsViewStateChangedNotificationDecorator(Node child) =>
        Notifies<PlayfieldTileObjectViewStateChangedNotification>(child);

    public static Node IsActionStateChangedNotificationDecorator(Node child) =>
        Notifies<PlayfieldTileObjectActionStateChangedNotification>(child);

    /// <summary>
    /// Reads the state from the item itself when the test runs, as the condition uses no state
    /// stored in the notification.
    /// </summary>
    public static Node IsChangedActionStateDecorator(TileObjectActionState actionState, Node child) =>
        Notifies<PlayfieldTileObjectActionStateChangedNotification>(changed => changed.TileObjectItem.ActionState == actionState, child);

    public static Node IsUserRewardedNotificationDecorator(Node child) => Notifies<UserRewardedNotification>(child);

    public static Node IsUserUpdateItemValueNotificationDecorator(Node child) => Notifies<UserUpdateItemValueNotification>(child);

    /// <summary>
    /// Reacts to changed values of a playfield, not to playfields that come or go; those are a
    /// matter for IsUserUpdateManagerEntryTypeDecorator.
    /// </summary>
    public static Node IsPlayfieldModifiedDecorator(Node child) =>
        Notifies<UserUpdateItemValueNotification>(changed => changed.AffectedItemTypes.Contains(typeof(PlayfieldItem)), child);

    public static Node IsUserUpdateManagerEntryNotificationDecorator(Node child) => Notifies<UserUpdateManagerEntryNotification>(child);

    /// <summary>
    /// The type is compared exactly, so an entry listed under a class derived from
    /// PlayfieldZoneItem would not match.
    /// </summary>
    public static Node IsUserUpdateManagerEntryPlayfieldZoneDecorator(Node child) =>
        IsUserUpdateManagerEntryTypeDecorator<PlayfieldZoneItem>(child);

    /// <summary>Whether items of a class have come or gone.</summary>
    public static Node IsUserUpdateManagerEntryTypeDecorator<T>(Node child)
        where T : RootItem => Notifies<UserUpdateManagerEntryNotification>(changed => changed.AffectedItemTypes.Contains(typeof(T)), child);

    public static Node IsCustomEventDecorator(Node child) => Notifies<ScenicDefaultCustomEventNotification>(child);

    /// <summary>
    /// Tests only which event it is; what the event carries is left to the two nodes below.
    /// </summary>
    public static Node IsCustomEventNameDecorator(ViewEventAction action, Node child) =>
        Notifies<ScenicDefaultCustomEventNotification>(custom => custom.Event == action, child);

    /// <summary>
    /// Passes for any event with this parameter, so nest it inside IsCustomEventNameDecorator where
    /// the same text could come with different events.
    /// </summary>
    public static Node IsCustomEventParameterDecorator(string parameter, Node child) =>
        Notifies<ScenicDefaultCustomEventNotification>(custom => custom.Parameter == parameter, child);

    /// <summary>Whether the event carries one thing, and of this type.</summary>
    public static Node IsCustomEventArgumentOfTypeDecorator(Type type, Node child) =>
        Notifies<ScenicDefaultCustomEventNotification>(
            custom => custom.ObjectParameters is [var only] && type.IsInstanceOfType(only), child);
}

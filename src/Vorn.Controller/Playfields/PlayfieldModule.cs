/*
 * Binds each playfield notification to its handler and gives failures their own exception type.
 * Changes of what the player owns are not made here directly but sent on as player notifications,
 * and rules are attached through behaviour notifications. PlayfieldProxy keeps the focus list and
 * the active playfield, sets the states of objects and is told what was placed or harvested.
 * Handlers that change the world end with UserProxy.Commit, after all their steps have succeeded.
 */
namespace Vorn.Controller;

/// <summary>
/// Everything that stands on the ground comes, moves and goes through this module, and the rules of its kind are
/// attached here.
/// </summary>
public sealed partial class PlayfieldModule : ModuleBase
{
    /// <summary>
    /// Called directly by the handlers, whereas player and behaviour changes go through Execute.
    /// </summary>
    private readonly PlayfieldProxy proxy;

    public PlayfieldModule(IMvcHandler mvc, string userProxyName) : base(mvc, userProxyName)
    {
        proxy = AddProxy(new PlayfieldProxy());
        tileObjectRules = new(mvc.Controller);
        // One instance serves all zones, so what belongs to a single zone has to be kept on its
        // item and not in the rules.
        zoneRules = new() { Controller = mvc.Controller };

        // The handlers registered with changesWorld: false are those that make no commit. A
        // handler that begins to change what is saved needs both the commit and the default flag.
        AddCommand<PlayfieldTileObjectCreateNotification>("Create failed: ", Create, changesWorld: false);
        AddCommand<PlayfieldTileObjectPlaceNotification>("Place TileObject failed: ", Place);
        AddCommand<PlayfieldTileObjectRemoveNotification>("Remove TileObject failed: ", Remove);
        AddCommand<PlayfieldTileObjectPlaceOfferNotification>("TileObject Offer failed: ", ExecuteTileObjectOffer);
        AddCommand<PlayfieldTileObjectReplaceOfferNotification>(
            "TileObject Offer failed: ", ExecuteTileObjectReplaceOffer);
        // Cancelling an object offer and cancelling a production end in the same method, since a
        // harvest building is a tile object and its payment is noted in the same way.
        AddCommand<PlayfieldTileObjectCancelOfferNotification>(
            "TileObject Offer failed: ", notification => ForgetPayment(notification.TileObjectItem));
        AddCommand<PlayfieldZoneOfferNotification>("Zone Offer failed: ", ExecutePlayfieldZoneOffer);

        AddCommand<PlayfieldTileObjectBookWidgetNotification>("TileObject widget offer failed: ", BookWidget);
        AddCommand<PlayfieldTileObjectRemoveWidgetNotification>("TileObject widget offer failed: ", RemoveWidget);

        AddCommand<PlayfieldHarvestBuildingHarvestNotification>("HarvestBuilding ProduceOffer failed: ", Harvest);
        AddCommand<PlayfieldHarvestBuildingExecuteProduceOfferNotification>(
            "HarvestBuilding ProduceOffer failed: ", ExecuteHarvestBuildingProduceOffer);
        AddCommand<PlayfieldHarvestBuildingCancelProduceOfferNotification>(
            "HarvestBuilding ProduceOffer failed: ", notification => ForgetPayment(notification.OfferHarvestBuildingItem));

        AddCommand<PlayfieldSetupTileObjectsBehaviourNotification>(
            "Failed to setup TileObject behaviours: ", SetupTileObjectsBehaviour, changesWorld: false);
        // The states go straight to the proxy, without a check in this module.
        AddCommand<PlayfieldTileObjectSetViewStateNotification>(
            "Set view state on TileObject failed: ",
            notification => proxy.SetTileObjectViewState(notification.TileObjectItem, notification.ViewState),
            changesWorld: false);
        AddCommand<PlayfieldTileObjectSetActionStateNotification>(
            "Set action state on TileObject failed: ",
            notification => proxy.SetTileObjectActionState(notification.TileObjectItem, notification.ActionState),
            changesWorld: false);
        AddCommand<PlayfieldChangeFocusListNotification>(
            "ChangeFocusList failed: ", ChangeFocusList, changesWorld: false);
        AddCommand<PlayfieldChangeActiveNotification>(
            "Change active playfield failed: ", ChangeActive, changesWorld: false);
    }

    /// <summary>
    /// The message comes from the text given at registration, so that commands sharing a prefix,
    /// such as the widget ones, differ only by their cause.
    /// </summary>
    protected override Exception CreateFailure(string message, Exception cause) =>
        new PlayfieldModuleException(message, cause);

    private void ChangeFocusList(PlayfieldChangeFocusListNotification notification)
    {
        // Set replaces the whole list, so an empty Items leaves nothing in focus. Clear ignores
        // Items, and a value outside the enum changes nothing.
        switch (notification.Change)
        {
            case PlayfieldChangeFocusListNotification.ChangeMode.Set:
                proxy.SetFocusList(notification.Items);
                break;
            case PlayfieldChangeFocusListNotification.ChangeMode.Add:
                proxy.AddFocusListItems(notification.Items);
                break;
            case PlayfieldChangeFocusListNotification.ChangeMode.Remove:
                proxy.RemoveFocusListItems(notification.Items);
                break;
            case PlayfieldChangeFocusListNotification.ChangeMode.Clear:
                proxy.ClearFocusList();
                break;
        }
    }

    private void ChangeActive(PlayfieldChangeActiveNotification notification)
    {
        // Tested before the proxy is called, so that the active playfield stays as it was when the
        // item is missing.
        ArgumentNullException.ThrowIfNull(notification.Item, "Notification isn't valid!");
        proxy.SetActivePlayfield(notification.Item);
    }

    /// <summary>
    /// Only the noted payment is dropped; this method gives nothing back to the player and leaves
    /// the object standing.
    /// </summary>
    private void ForgetPayment(TileObjectItem tileObject)
    {
        Execute(new PlayerTrustAccountClearNotification { ParentItem = tileObject });
        UserProxy.Commit();
    }
}

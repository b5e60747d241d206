/*
 * Opens, lists and closes the windows of tile objects. Notifications from the game and events from
 * the windows are not handled on the spot but given to a behaviour tree, whose nodes call back
 * into the public methods here. A window's request for offers takes the same way: through the tree
 * to the controller, and back through OnOfferCreated to the window that asked. Load has to run
 * first, since without the tree those events are dropped.
 */
using Common.Logging;
using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>Keeps the open windows of tile objects and carries out what its tree decides.</summary>
public sealed partial class ScenicPopupTileObjectMediator(
    Func<string, ScenicPopupTileObjectMediator, string, TileObjectItem, ScenicPopupTileObjectComponentBase?> viewComponentDelegate,
    UIPopupItemInfoBehaviourBase behaviour) : ScenicMediator<ScenicPopupTileObjectMediator>, IDisposable
{
    /// <summary>
    /// Null until Load has run, which is why it is ticked with "?.".
    /// </summary>
    private QueuedTreeExecuter? tree;

    /// <summary>The oldest first.</summary>
    public List<ScenicPopupTileObjectComponentBase> ViewComponents { get; } = [];

    /// <summary>Of the window that was opened last, also after it has closed.</summary>
    public TileObjectItem? CurrentItem { get; set; }

    /// <summary>
    /// Only the notifications listed here reach HandleNotification, so a node that waits for
    /// another kind needs its ID added.
    /// </summary>
    public override void OnRegister() => View.RegisterObserver(this,
    [
        ScenicOpenPopupTileObjectNotification.ID, OfferCreatedNotification.ID, OfferExecutedNotification.ID,
        PlayfieldTileObjectViewStateChangedNotification.ID, ScenicDefaultCustomEventNotification.ID,
        ScenicTileObjectPlaceOfferEnableNotification.ID,
    ]);

    public override void Load()
    {
        // The nodes reach the windows through this property, so it is set before the tree is asked
        // for.
        behaviour.Mediator = this;
        tree = QueuedTreeExecuter.For(behaviour.Composite);
        base.Load();
    }

    public override void HandleNotification(IViewNotification notification) => tree?.Tick(new NotificationEvent(notification));

    public void Dispose()
    {
        CloseAll();
        tree?.Dispose();
    }

    public void Open(string id, string asset, RootItem item, I18nPlaceholders? i18nPlaceholders)
    {
        if (item is not TileObjectItem tileObject)
            return;

        // An unknown identifier is logged and leaves CurrentItem and the open windows as they
        // were.
        if (viewComponentDelegate(id, this, asset, tileObject) is not { } popup)
        {
            Log.Error(nameof(ScenicPopupTileObjectMediator), "There is no kind of popup \"{0}\".", id);
            return;
        }

        // Set before the popup opens, because opening ticks the tree and some nodes ask for the
        // current item.
        CurrentItem = tileObject;
        popup.OnEvent += HandleEvent;
        popup.OnRequestOffers += HandleRequestOffersEvent;
        popup.OnLoadFailedEvent += _ => Close(popup);
        if (i18nPlaceholders != null)
            popup.SetI18nPlaceholders(i18nPlaceholders);
        // Listed before it opens: offers are delivered only to a listed popup, and one that is
        // missing would wait for them without end.
        ViewComponents.Add(popup);
        popup.Open();
    }

    /// <summary>
    /// FindAll makes a list of its own, so Close can take popups out of ViewComponents meanwhile.
    /// CloseAll copies the list for the same reason.
    /// </summary>
    public void Close(TileObjectItem item) => ViewComponents.FindAll(popup => popup.Item == item).ForEach(Close);

    public void CloseLast()
    {
        if (ViewComponents is [.., var last])
            Close(last);
    }

    public void CloseAll() => ViewComponents.ToList().ForEach(Close);

    /// <summary>The window of a building at work stays open until there is something to harvest.</summary>
    public void CloseDependingViewState(TileObjectItem item, TileObjectViewState previousViewState)
    {
        // From Producing to WaitForHarvestHalf the window stays, and on WaitForHarvestFull it
        // closes. From Idle to Producing it closes as well, since the earlier state was not one of
        // work.
        if (item.ViewState == WaitForHarvestFull || previousViewState is not (WaitForHarvestHalf or WaitForHarvestFull or Producing))
            Close(item);
    }

    /// <param name="requester">Gets the offers, unless it has closed meanwhile.</param>
    public void OnOfferCreated(IReadOnlyCollection<OfferItem> offers, object? requester) =>
        ViewComponents.Find(popup => popup == requester)?.OnRequestOffersComplete(offers);

    /// <summary>
    /// Only the window opened last is told; those below bring their prices up to date when they get
    /// the focus back.
    /// </summary>
    public void OnOfferExecuted(OfferItem offer, RootItem? bookedItem, object? owner) =>
        ViewComponents.LastOrDefault()?.OnOfferExecuted(offer, bookedItem, owner);

    private void Close(ScenicPopupTileObjectComponentBase popup)
    {
        // A popup that is no longer listed has been closed already, so a second call does nothing.
        if (!ViewComponents.Remove(popup))
            return;

        // Unhooked before closing, so that nothing the popup raises on its way out reaches the
        // tree.
        popup.OnEvent -= HandleEvent;
        popup.OnRequestOffers -= HandleRequestOffersEvent;
        popup.Close();
    }

    private void HandleEvent(object sender, ViewEventArguments args) => tree?.Tick(args);

    /// <summary>
    /// The popup goes along as the owner, by which OnOfferCreated finds it again, and its building
    /// as the possible trade-in.
    /// </summary>
    private void HandleRequestOffersEvent(ScenicPopupTileObjectComponentBase sender, IReadOnlyList<OfferDefinition> definitions) =>
        tree?.Tick(new CreateOfferItemsEvent(definitions, [sender.Item], sender));
}

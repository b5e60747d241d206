/*
 * Switches between an aviary's perches and a shop of birds. The inherited code builds the shop's
 * cards from the offers, while SetupWidgetItems fills the perches from the player's widgets. The
 * window opens on the perches. When a matching offer is carried out, OnOfferExecuted fills the
 * perches again and closes the shop.
 */
namespace Tormelin;

/// <summary>The perches of an aviary, and the shop of birds. Each card is a <see cref="DialogueAdvancedOfferItemContainer"/>.</summary>
public sealed class DialogueTileObjectBirdcageOverview
    : DialogueTileObjectOfferCards, IScenicCustomOfferItemsProcessor, IScenicGeneralOfferItemsProcessor
{
    public DialogueWidgetItemContainer[] WidgetItemContainers = [];

    /// <summary>One of the two is shown.</summary>
    public SceneObject? ShopSceneObject, PerchesSceneObject;

    public void SetGeneralOfferItems(IEnumerable<OfferItem>? offerItems) => OfferItems = offerItems ?? [];

    /// <remarks>The cards sell no missing goods.</remarks>
    public void SetCustomOfferItems(IEnumerable<OfferItem>? offerItems)
    {
    }

    public void OpenShop() => ShowShop(true);

    public void CloseShop() => ShowShop(false);

    /// <summary>Picks the bird whose button is being clicked.</summary>
    public void HighlightWidget()
    {
        // The slot that holds the clicked button is highlighted; the others fall back to Empty or
        // Normal, which also clears an earlier highlight.
        foreach (var slot in WidgetItemContainers)
        {
            slot.SetState(slot.Object.GetAllBelow<UiButton>(inactive: true).Contains(UiButton.Current!)
                ? DialogueWidgetItemContainer.State.Highlight
                : GetRestingState(slot.WidgetItem));
        }
    }

    public override void OnOfferExecuted(OfferItem offerItem, RootItem? bookedItem, object? owner)
    {
        // Only offers that give a widget, or that belong to one, can change the perches; others
        // leave the shop as it is.
        if (!IsListed(offerItem) && !offerItem.Definition.OfferOwnerDefinitions.OfType<WidgetDefinition>().Any())
            return;

        SetupWidgetItems();
        CloseShop();
    }

    protected override bool IsListed(OfferItem offer) => offer.Definition.OfferedDefinition is WidgetDefinition;

    protected override DialogueBase Bind(SceneObject card, OfferItem offer)
    {
        var dialogue = card.Get<DialogueAdvancedOfferItemContainer>()!;
        // The loans of the offered bird supply the card's loan values.
        dialogue.SetOfferItem(offer, offer.Definition.OfferedDefinition!.Loans);
        return dialogue;
    }

    protected override void CreateContent()
    {
        SetupWidgetItems();
        base.CreateContent();
        // Leaves the perches in view once both halves are built.
        CloseShop();
    }

    private static DialogueWidgetItemContainer.State GetRestingState(WidgetItem? bird) =>
        bird == null ? DialogueWidgetItemContainer.State.Empty : DialogueWidgetItemContainer.State.Normal;

    private void ShowShop(bool isShown)
    {
        ShopSceneObject?.SetActive(isShown);
        PerchesSceneObject?.SetActive(!isShown);
    }

    private void SetupWidgetItems()
    {
        // Birds belong to this aviary if their owner id is that of the tile object.
        var birds = Facade.ItemManager.Widgets.GetSnapshot().Where(bird => bird.WidgetOwnerItemId == TileObjectItem!.Id).ToList();
        foreach (var (index, slot) in WidgetItemContainers.Index())
        {
            // Birds take the slots in the order of the snapshot. With two birds and four slots,
            // the last two get null and the state Empty; birds beyond the last slot are not shown.
            var bird = birds.ElementAtOrDefault(index);
            slot.SetWidget(bird, GetRestingState(bird));
            // Loaded directly instead of through PendingLoadContent, since this also runs after
            // the window has loaded.
            slot.Load(Facade);
        }
    }
}

/*
 * Lays out one card for each listed offer in a grid. A subclass supplies OfferItems before
 * loading, picks among them in IsListed and fills a card in Bind. CreateContent joins these steps
 * and queues each dialogue that Bind returns.
 */
namespace Tormelin;

/// <summary>A tile object's window with one card for each of its offers, in a look that suits the offer's state.</summary>
public abstract class DialogueTileObjectOfferCards : DialogueTileObjectBase
{
    public SceneObject? OfferBlueprint, OfferNoRequirementBlueprint, OfferLimitExceededBlueprint;

    public UIRepositionGrid? ItemsGrid;

    protected IEnumerable<OfferItem> OfferItems { get; set; } = [];

    public override void Unload()
    {
        base.Unload();
        OfferItems = [];
        ItemsGrid?.DestroyChildren();
    }

    protected abstract bool IsListed(OfferItem offer);

    /// <summary>
    /// Gives the offer to the card's dialogue and returns that dialogue, which CreateContent then
    /// queues for loading.
    /// </summary>
    protected abstract DialogueBase Bind(SceneObject card, OfferItem offer);

    protected override void CreateContent()
    {
        ScenicUIHelper.HideBlueprints(OfferBlueprint, OfferNoRequirementBlueprint, OfferLimitExceededBlueprint);
        // Numbered after filtering and sorting, so the names run from 00000 without gaps.
        foreach (var (index, offer) in OfferItems.Where(IsListed).OrderBy(offer => offer.Definition.SortIndex).Index())
        {
            // Any other state, NoChargeBalance included, gets the ordinary card.
            var card = ScenicUIHelper.CreateChild(ItemsGrid!.Object, offer.State switch
            {
                OfferState.NoOfferedRequirements => OfferNoRequirementBlueprint,
                OfferState.LimitExceeded => OfferLimitExceededBlueprint,
                _ => OfferBlueprint,
            });
            card.Name = $"{index:00000}";
            PendingLoadContent.Add(Bind(card, offer));
        }

        ItemsGrid!.Reposition();
    }
}

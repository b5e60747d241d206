using static Vorn.Scenic.UISection;

namespace Tormelin;

/// <summary>Lights the way through the shop: its button, the categories, the offers and their buy button.</summary>
public class TutorialStepBuyFromMarket(
    TutorialMediator parentMediator, TutorialStepBase.CategoryDefinitionId[] categories, TutorialStepBase.TargetDefinitionId[] targets)
    : TutorialStepBase(parentMediator)
{
    protected TargetDefinitionId CurrentOfferedDefinitionId => targets[0];

    public override void OnEnable() => HighlightMarket();

    public override void OnDisable() => RemoveMarkers();

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        // The quest ends some frames after the last thing stands; until then the shop would light up once more.
        if (ParentMediator.IsCurrentQuestFulfilled)
            RemoveMarkers();
    }

    protected void HighlightMarket(bool isDetour = false) => SetMarkers(new(
        [ShopHudButton, ShopPopupCategory, ShopPopupSubCategory, ShopPopupOffer, ShopPopupBuyButton],
        CurrentOfferedDefinitionId == TargetDefinitionId.All ? FindAllForSale() : [.. targets.Select(target => (uint)target)])
    {
        Categories = [.. categories.Select(category => (uint)category)],
        HudButton = ShopHudButton,
        IsDetour = isDetour,
    });

    /// <summary>What lacks nothing but money, at the most.</summary>
    private uint[] FindAllForSale()
    {
        var offers = categories.Select(id => (CategoryDefinition)ItemManager.Definitions.Roots[(uint)id]!)
            .SelectMany(category => category.GetOffersRecursively(ParentMediator.ShopDefinition).Values).SelectMany(list => list);
        uint[] found = [];
        ParentMediator.Controller.ExecuteCommand(new OfferCreateListNotification
        {
            Definitions = [.. offers],
            Callback = created => found =
            [
                .. created.Where(offer => offer.State is OfferState.OK or OfferState.NoChargeBalance)
                    .Select(offer => offer.Definition.OfferedDefinitionId),
            ],
        });
        return found;
    }
}

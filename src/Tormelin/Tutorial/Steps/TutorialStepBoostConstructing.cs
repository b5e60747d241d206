namespace Tormelin;

/// <summary>Points at a building site. If the builders have finished by themselves, it leads to the shop for another.</summary>
/// <param name="buyAnother">Shows the way there.</param>
public sealed class TutorialStepBoostConstructing(
    TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target, TutorialStepBuyFromMarket buyAnother)
    : TutorialStepButtonOfBuilding(parentMediator, target, TileObjectViewState.Constructing, UISection.InfoPopupConstructionBoostButton)
{
    public override void OnEnable()
    {
        base.OnEnable();
        UpdateShop();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        buyAnother.OnDisable();
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (!IsOf(changed.TileObjectItem, Target))
            return;

        base.OnTileObjectViewStateChange(changed);
        if (changed.ViewState != TileObjectViewState.Constructing)
            SetTileObjectHighlightIcon(false, changed.TileObjectItem);
        UpdateShop();
    }

    private void UpdateShop()
    {
        if (GetTileObjects(Target, state => state == TileObjectViewState.Constructing) is [] && !ParentMediator.IsCurrentQuestFulfilled)
            buyAnother.OnEnable();
        else
            buyAnother.OnDisable();
    }
}

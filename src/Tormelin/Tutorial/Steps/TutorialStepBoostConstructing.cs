namespace Tormelin;

/// <summary>Points at a building site until the builders have finished.</summary>
public sealed class TutorialStepBoostConstructing(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepButtonOfBuilding(parentMediator, target, TileObjectViewState.Constructing, UISection.InfoPopupConstructionBoostButton)
{
    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        base.OnTileObjectViewStateChange(changed);
        if (IsOf(changed.TileObjectItem, CurrentTileObjectDefinitionId) && changed.ViewState != TileObjectViewState.Constructing)
            SetTileObjectHighlightIcon(false, changed.TileObjectItem);
    }
}

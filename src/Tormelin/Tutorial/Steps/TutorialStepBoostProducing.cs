namespace Tormelin;

public sealed class TutorialStepBoostProducing(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepButtonOfBuilding(parentMediator, target, TileObjectViewState.Producing, UISection.InfoPopupProducingBoostButton);

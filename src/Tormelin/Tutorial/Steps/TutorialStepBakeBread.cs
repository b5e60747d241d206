namespace Tormelin;

public sealed class TutorialStepBakeBread(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepButtonOfBuilding(parentMediator, target, TileObjectViewState.Idle, UISection.CraftingPopupProduceButton);

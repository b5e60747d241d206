namespace Tormelin;

public sealed class TutorialStepBakeBread(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepButtonOfBuilding(parentMediator, target, TileObjectViewState.Idle, UISection.CraftingPopupProduceButton)
{
    /// <summary>Also at bread that got ready while the game was closed; no longer once it is collected.</summary>
    protected override bool PointsAt(TileObjectViewState now) =>
        (base.PointsAt(now) || IsRipe(now)) && !ParentMediator.IsCurrentQuestFulfilled;
}

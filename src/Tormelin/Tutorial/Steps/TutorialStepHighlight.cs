namespace Tormelin;

/// <summary>Points at all things of one kind.</summary>
public sealed class TutorialStepHighlight(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepBase(parentMediator)
{
    public override void OnEnable() => SetTileObjectHighlightIcon(true, GetTileObjects(target));

    public override void OnDisable() => SetTileObjectHighlightIcon(false, GetTileObjects(target));
}

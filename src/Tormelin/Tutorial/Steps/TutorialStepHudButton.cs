namespace Tormelin;

public sealed class TutorialStepHudButton(TutorialMediator parentMediator, UISection section) : TutorialStepBase(parentMediator)
{
    public override void OnEnable() => SetMarkers(new([], []) { HudButton = section });

    public override void OnDisable() => RemoveMarkers();
}

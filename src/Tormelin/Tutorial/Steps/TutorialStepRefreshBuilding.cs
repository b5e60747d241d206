namespace Tormelin;

/// <summary>Lets an old place look again whether it can be restored, so that its bubble appears, and shows where it lies.</summary>
public sealed class TutorialStepRefreshBuilding(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepBase(parentMediator)
{
    public override void OnEnable()
    {
        var places = GetTileObjects(target, state => state is TileObjectViewState.Idle or TileObjectViewState.Producing);
        foreach (var place in places)
        {
            ParentMediator.Controller.ExecuteCommand(
                new PlayfieldTileObjectSetViewStateNotification { TileObjectItem = place, ViewState = place.ViewState });
        }

        BringIntoSight(places);
    }

    public override void OnDisable()
    {
    }
}

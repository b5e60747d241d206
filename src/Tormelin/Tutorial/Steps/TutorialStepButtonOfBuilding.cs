namespace Tormelin;

/// <summary>Points at the buildings of one kind that are in one state, and at a button in their window.</summary>
public abstract class TutorialStepButtonOfBuilding(
    TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId target, TileObjectViewState state, UISection button)
    : TutorialStepBase(parentMediator)
{
    protected TargetDefinitionId CurrentTileObjectDefinitionId => target;

    public override void OnEnable() => HighlightTileObjects();

    public override void OnDisable()
    {
        SetTileObjectHighlightIcon(false, GetTileObjects(target));
        RemoveMarkers();
    }

    /// <summary>A building that comes into the state later gets its arrow then.</summary>
    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (IsOf(changed.TileObjectItem, target) && PointsAt(changed.ViewState))
            SetArrowsOnly(true, changed.TileObjectItem);
    }

    protected virtual bool PointsAt(TileObjectViewState now) => now == state;

    private void HighlightTileObjects()
    {
        SetTileObjectHighlightIcon(true, GetTileObjects(target, PointsAt));
        SetMarkers(button, target);
    }
}

namespace Tormelin;

/// <summary>Points at the buildings of one level until enough of them have begun the next.</summary>
public sealed class TutorialStepUpgradeBuilding(
    TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId current, TutorialStepBase.TargetDefinitionId target, int count)
    : TutorialStepBase(parentMediator)
{
    private int missing;

    public bool IsDone => missing <= 0;

    public override void OnEnable()
    {
        // As for the task, one that has been taken down or upgraded again counts too.
        missing = count - ItemManager.TileObjects.GetEntriesByDefinition((uint)target, includeArchive: true).Length;
        if (IsDone)
            return;

        SetTileObjectHighlightIcon(true, GetTileObjects(current, IsWorking));
        SetMarkers(UISection.InfoPopupUpgradeButton, current);
    }

    public override void OnDisable()
    {
        missing = 0;
        RemoveMarkers();
        SetTileObjectHighlightIcon(false, GetTileObjects(current));
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (IsDone)
            return;

        var (item, state) = (changed.TileObjectItem, changed.ViewState);
        if (IsOf(item, current))
            SetArrowsOnly(IsRipe(state) || state == TileObjectViewState.Producing, item);
        else if (IsOf(item, target) && state == TileObjectViewState.Constructing && --missing == 0)
            OnDisable();
        // Another task of the quest is done, and this one may wait at the other end of the land.
        else if (state == TileObjectViewState.Constructing && item.Definition.BuildingLevel > 1)
            BringIntoSight(GetTileObjects(current, IsWorking));
    }
}

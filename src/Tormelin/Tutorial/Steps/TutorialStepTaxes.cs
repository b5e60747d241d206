namespace Tormelin;

/// <summary>First the home has to stand; then its rent is made ready at once, and pointed at.</summary>
public sealed class TutorialStepTaxes(
    TutorialMediator parentMediator, TutorialStepBase.CategoryDefinitionId category, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepBuyFromMarket(parentMediator, [category], [target])
{
    public const uint QuestId = 4440;

    private bool doneCollectSC, owesBoost;

    private enum Tasks : uint
    {
        CollectSC = 4441,
        ConstructCabin = 4605,
    }

    public override void OnEnable()
    {
        // An item has its definition's number only if that was still free.
        var finished = ItemManager.Quests.GetEntryByDefinition(QuestId)!.FinishedTaskIds;
        doneCollectSC = finished.Contains((uint)Tasks.CollectSC);
        if (!finished.Contains((uint)Tasks.ConstructCabin))
            HighlightMarket();
        else if (!doneCollectSC)
            HighlightTileObjects();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        RemoveArrows();
    }

    public override void OnProgress(uint taskDefinitionId)
    {
        switch ((Tasks)taskDefinitionId)
        {
            case Tasks.CollectSC:
                doneCollectSC = true;
                RemoveArrows();
                break;
            case Tasks.ConstructCabin:
                RemoveMarkers();
                if (doneCollectSC)
                    break;
                owesBoost = true;
                HurryRent();
                HighlightTileObjects();
                break;
        }
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (doneCollectSC || !IsOf(changed.TileObjectItem, CurrentOfferedDefinitionId))
            return;

        // The task may be done some frames before the new home begins to produce.
        HurryRent();
        if (IsRipe(changed.ViewState))
            SetTileObjectHighlightIcon(true, changed.TileObjectItem);
    }

    private void HurryRent()
    {
        if (!owesBoost || GetTileObjects(CurrentOfferedDefinitionId, state => state == TileObjectViewState.Producing) is not [var home, ..])
            return;

        owesBoost = false;
        ParentMediator.Controller.ExecuteCommand(
            new BehaviourFireEventRegisteredNotification { BehaviourActor = home, BehaviourTreeEvent = new BoostEvent() });
    }

    private void HighlightTileObjects() => SetTileObjectHighlightIcon(true, GetTileObjects(CurrentOfferedDefinitionId, IsRipe));

    private void RemoveArrows() => SetTileObjectHighlightIcon(false, GetTileObjects(CurrentOfferedDefinitionId));
}

using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>Points at things to clear away. The arrows pause while one of them is being cleared.</summary>
public sealed class TutorialStepDestruct(TutorialMediator parentMediator, TutorialStepBase.TargetDefinitionId[] targets)
    : TutorialStepBase(parentMediator)
{
    public override void OnEnable()
    {
        SetTileObjectHighlightIcon(true, Find(state => state is Repairing or Idle or Producing));
        SetMarkers(new([UISection.PromptDestructButton], [.. targets.Select(target => (uint)target)]));
    }

    public override void OnDisable()
    {
        SetTileObjectHighlightIcon(false, Find());
        RemoveMarkers();
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (!targets.Any(target => IsOf(changed.TileObjectItem, target)))
            return;

        if (changed.ViewState == Destructing)
            SetTileObjectHighlightIcon(false, Find());
        // The next one may be tiny and at the other end of the land.
        else if (changed.ViewState == Destructed && !ParentMediator.IsCurrentQuestFulfilled && Find(state => state == Destructing) is [])
            OnEnable();
    }

    private TileObjectItem[] Find(Func<TileObjectViewState, bool>? state = null) =>
        [.. targets.SelectMany(target => GetTileObjects(target, state))];
}

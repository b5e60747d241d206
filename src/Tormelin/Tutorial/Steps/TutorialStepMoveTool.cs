namespace Tormelin;

/// <summary>Points at the move tool and, while that is on, at the newest building.</summary>
public sealed class TutorialStepMoveTool(TutorialMediator parentMediator) : TutorialStepBase(parentMediator)
{
    private const int MaxHighlightTileObjects = 1;

    private readonly List<TileObjectItem> highlightItems = [];

    public override void OnEnable()
    {
        SetMarkers(new([UISection.MoveToolHudButton], []) { HudButton = UISection.MoveToolHudButton });
        RaiseHighlightItems();
    }

    public override void OnDisable()
    {
        RemoveMarkers();
        SetTileObjectHighlightIcon(false, [.. highlightItems]);
        highlightItems.Clear();
    }

    public void HandleCustomEvent(ScenicDefaultCustomEventNotification custom)
    {
        if (custom.Parameter is "TileObjectsEditStart" or "TileObjectsEditEnd")
            SetTileObjectHighlightIcon(ParentMediator.MoveToolEnabled, [.. highlightItems]);
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        if (!IsHighlightable(changed.ViewState) && highlightItems.Remove(changed.TileObjectItem))
            SetTileObjectHighlightIcon(false, changed.TileObjectItem);
        RaiseHighlightItems();
    }

    private static bool IsHighlightable(TileObjectViewState state) => IsWorking(state) || state == TileObjectViewState.WaitForRepair;

    private void RaiseHighlightItems()
    {
        TileObjectItem[] raised =
        [
            .. ItemManager.HarvestBuildings.GetSnapshot().Reverse()
                .Where(item => IsHighlightable(item.ViewState) && !highlightItems.Contains(item))
                .Take(MaxHighlightTileObjects - highlightItems.Count),
        ];
        highlightItems.AddRange(raised);
        SetTileObjectHighlightIcon(ParentMediator.MoveToolEnabled, raised);
    }
}

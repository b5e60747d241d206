namespace Tormelin;

/// <summary>Leads through several levels of a building, always from the highest that the player has.</summary>
public sealed class TutorialStepUpgradeSeriesBuilding : TutorialStepBase
{
    private readonly TargetDefinitionId[] definitionIds;
    private int index;

    /// <param name="definitionIds">From the lowest level up.</param>
    public TutorialStepUpgradeSeriesBuilding(TutorialMediator parentMediator, TargetDefinitionId[] definitionIds)
        : base(parentMediator) => this.definitionIds =
            definitionIds.Length >= 2 ? definitionIds : throw new ArgumentException("definitionIds requires at least two items.");

    private TargetDefinitionId Current => definitionIds[index];

    public override void OnEnable()
    {
        index = Math.Max(0, Array.FindLastIndex(definitionIds[..^1], id => GetTileObjects(id).Length > 0));
        SetTileObjectHighlightIcon(true, GetTileObjects(Current, IsWorking));
        SetMarkers(UISection.InfoPopupUpgradeButton, Current);
    }

    public override void OnDisable()
    {
        RemoveMarkers();
        SetTileObjectHighlightIcon(false, GetTileObjects(Current));
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed)
    {
        var (item, state) = (changed.TileObjectItem, changed.ViewState);
        if (IsOf(item, Current))
            SetTileObjectHighlightIcon(IsWorking(state), item);
        else if (IsOf(item, definitionIds[index + 1]) && IsWorking(state))
            OnEnable();
        else if (IsOf(item, definitionIds[index + 1]) && state == TileObjectViewState.Constructing)
            OnDisable();
    }
}

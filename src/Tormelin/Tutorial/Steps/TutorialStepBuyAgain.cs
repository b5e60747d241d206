using static Vorn.Model.TileObjectViewState;

namespace Tormelin;

/// <summary>Stands beside a step that points at a building. While the player has none that would do, it leads to the shop.</summary>
public sealed class TutorialStepBuyAgain(
    TutorialMediator parentMediator, TutorialStepBase.CategoryDefinitionId[] categories, TutorialStepBase.TargetDefinitionId target)
    : TutorialStepBuyFromMarket(parentMediator, categories, [target])
{
    /// <summary>Without it any state will do in which the building stays.</summary>
    public TileObjectViewState? NeededState { get; init; }

    /// <summary>For a quest that asks for further things too.</summary>
    public Func<bool>? IsNeeded { get; init; }

    public override void OnEnable()
    {
        var standing = ItemManager.Definitions.TileObjects[(uint)CurrentOfferedDefinitionId]!
            .GetItemsOnPlayfield(ParentMediator.PlayfieldItem, includeUpgraded: true);
        if (standing.Any(WouldDo) || IsNeeded?.Invoke() == false || ParentMediator.IsCurrentQuestFulfilled)
            RemoveMarkers();
        else if (!ParentMediator.Markers.ContainsKey(this))
            HighlightMarket(isDetour: true);
    }

    public override void OnTileObjectViewStateChange(PlayfieldTileObjectViewStateChangedNotification changed) => OnEnable();

    private bool WouldDo(TileObjectItem item) =>
        NeededState is { } needed ? item.ViewState == needed : item.ViewState is not (Destructing or Destructed);
}

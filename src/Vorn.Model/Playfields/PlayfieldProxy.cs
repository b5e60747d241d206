using Common.Mvc;

namespace Vorn.Model;

/// <summary>Knows the active playfield and the focused items, and tells the views what happens to tile objects.</summary>
public sealed class PlayfieldProxy : CustomProxy<PlayfieldProxy>
{
    // Replaced, never changed, so that the list before a change can be handed out as it is.
    private ImmutableList<RootItem> focusList = [];

    /// <summary>The playfield that is shown and played.</summary>
    public PlayfieldItem? ActivePlayfield { get; private set; }

    public void SetActivePlayfield(PlayfieldItem? item)
    {
        if (item == ActivePlayfield)
            return;

        ActivePlayfield = item;
        SendNotification(new PlayfieldActiveChangedNotification());
    }

    public List<T> GetFocusList<T>()
        where T : RootItem => [.. focusList.OfType<T>()];

    public void SetFocusList(IEnumerable<RootItem> items) => ChangeFocusList([.. items]);

    /// <summary>An item may be focused twice.</summary>
    public void AddFocusListItems(IEnumerable<RootItem> items) => ChangeFocusList(focusList.AddRange(items));

    public void RemoveFocusListItems(IEnumerable<RootItem> items) => ChangeFocusList(focusList.RemoveRange(items));

    public void ClearFocusList() => ChangeFocusList([]);

    /// <summary>An object that the player is about to place; it belongs to no playfield yet.</summary>
    public TileObjectItem CreateTileObject(TileObjectDefinition definition, object? owner)
    {
        var item = ItemManager.CreateMemory<TileObjectItem>(definition)!;
        SendNotification(new PlayfieldTileObjectCreatedNotification { TileObjectItem = item, Owner = owner });
        return item;
    }

    /// <summary>The previous place is only given when the object came from a repository.</summary>
    public void HasPlaced(
        PlayfieldItem playfieldItem,
        TileObjectItem tileObjectItem,
        TileObjectItem? replacedTileObjectItem = null,
        RepositoryItem? previousRepository = null,
        int? previousPositionTileX = null,
        int? previousPositionTileZ = null,
        byte? previousRotation = null) => SendNotification(new PlayfieldTileObjectPlacedNotification
        {
            PlayfieldItem = playfieldItem,
            TileObjectItem = tileObjectItem,
            ReplacedTileObjectItem = replacedTileObjectItem,
            PreviousRepositoryItem = previousRepository,
            PreviousPositionTileX = previousPositionTileX,
            PreviousPositionTileZ = previousPositionTileZ,
            PreviousRotation = previousRotation,
        });

    /// <summary>Announced also when the state stays.</summary>
    public void SetTileObjectViewState(TileObjectItem item, TileObjectViewState viewState)
    {
        var previous = item.ViewState;
        item.ViewState = viewState;
        SendNotification(new PlayfieldTileObjectViewStateChangedNotification
        {
            TileObjectItem = item,
            ViewState = viewState,
            PreviousViewState = previous,
        });
    }

    public void SetTileObjectActionState(TileObjectItem item, TileObjectActionState actionState)
    {
        var previous = item.ActionState;
        item.ActionState = actionState;
        SendNotification(new PlayfieldTileObjectActionStateChangedNotification
        {
            TileObjectItem = item,
            PreviousActionState = previous,
        });
    }

    /// <param name="factor">By which the rewards were scaled.</param>
    public void HarvestHarvestBuilding(
        HarvestBuildingItem item, IReadOnlyCollection<RewardDefinition> rewards, float factor) => SendNotification(
        new HarvestBuildingHarvestedNotification { HarvestBuildingItem = item, Rewards = rewards, Factor = factor });

    private void ChangeFocusList(ImmutableList<RootItem> items)
    {
        var previous = focusList;
        focusList = items;
        SendNotification(new PlayfieldFocusListChangedNotification { PreviousFocusList = previous });
    }
}

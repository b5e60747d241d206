/*
 * Decides when the ghosts run and drives them while they do. Load creates the ghost characters and
 * the view component; notifications then lead to CheckUpdate, which starts the view once the
 * requirements hold and ends it when they fail. In between, HandleUpdateCallback moves the ghosts
 * and repeats the effect at the buildings. A null viewComponent means not loaded or over, and
 * HandleNotification then does nothing.
 */
namespace Tormelin;

/// <summary>
/// Lantern night: ghosts drift along the streets, and now and then a pale shape rises from its buildings. It runs while the
/// ghosts' requirements hold; once over, it does not come again before the next start.
/// </summary>
public sealed class HalloweenEventMediator(
    Func<IScenicModuleMediator, ScenicHalloweenEventViewComponent> citizenComponentDelegate, UpdateHandler updateHandler)
    : ScenicMediator<HalloweenEventMediator>
{
    private const long SpawnGhostDelay = 30 * TimeSpan.TicksPerSecond;

    /// <summary>
    /// Used both to register and to remove the observers, so that the two cannot drift apart.
    /// </summary>
    private static readonly string[] Observed =
    [
        PlayfieldTileObjectViewStateChangedNotification.ID, UserUpdateManagerEntryNotification.ID, UserUpdateItemValueNotification.ID,
        ViewStartedNotification.ID,
    ];

    private IReadOnlyList<CharacterItem> characterItems = [];
    private HashSet<RootDefinition> affectedRequiredDefinitions = [];

    // None once it is over.
    private ScenicHalloweenEventViewComponent? viewComponent;
    /// <summary>
    /// The timed effect waits until the current tick has passed this one. It begins at 0, so the
    /// first update sends the effect unless a changed building has just done so.
    /// </summary>
    private long spawnGhostEffectTime;

    /// <summary>
    /// The first stands for all, as they share one definition. Without characters it is false, and
    /// the event does not start.
    /// </summary>
    private bool FulfillsCharacterRequirements =>
        characterItems is [var first, ..] && first.Definition.FulfilsAllRequirements(Facade.ItemManager);

    public override void OnRegister() => View.RegisterObserver(this, Observed);

    public override void Load()
    {
        if (Facade.DefinitionManager.Characters[KnownIds.WindyWashing] is { Limit: > 0 } ghost)
        {
            Controller.ExecuteCommand(new CharacterCreateListNotification
            {
                Definitions = Enumerable.Repeat(ghost, ghost.Limit),
                Callback = created => characterItems = created,
            });
            // Lets HandleNotification pass over buildings that the requirements do not observe.
            affectedRequiredDefinitions = [.. ghost.Requirements.SelectMany(requirement => requirement.ObserveDefinitions)];
        }

        viewComponent = citizenComponentDelegate(this);
        OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (viewComponent == null)
            return;

        switch (notification)
        {
            case ViewStartedNotification:
            case UserUpdateManagerEntryNotification entries when entries.AffectedItemTypes.Contains(typeof(CampaignItem)):
                CheckUpdate(viewComponent);
                break;
            // While the requirements hold, such a change brings the effect at once, which also
            // puts the timed one off by 30 seconds.
            case PlayfieldTileObjectViewStateChangedNotification changed
                when affectedRequiredDefinitions.Contains(changed.TileObjectItem.Definition):
                if (FulfillsCharacterRequirements)
                    SpawnGhostEffect();
                CheckUpdate(viewComponent);
                break;
            // Moving a street changes nothing but the street.
            case UserUpdateItemValueNotification { AffectedItemTypes: var types }
                when types.Contains(typeof(PlayfieldItem)) || types.Contains(typeof(StreetItem)):
                viewComponent.UpdateMapData();
                break;
        }
    }

    private void CheckUpdate(ScenicHalloweenEventViewComponent ghosts)
    {
        // Equal values need no step: both false is still waiting, both true is running. What
        // remains is a start or an end.
        if (FulfillsCharacterRequirements == ghosts.IsStarted)
            return;

        if (!ghosts.IsStarted)
        {
            updateHandler.Register(HandleUpdateCallback);
            ghosts.Start();
            return;
        }

        // Updates stop before the ghosts are destroyed, so that none is moved afterwards.
        updateHandler.Unregister(HandleUpdateCallback);
        ghosts.Dispose();
        viewComponent = null;
        foreach (string name in Observed)
            View.RemoveObserver(name, this);
    }

    private void HandleUpdateCallback(float delta)
    {
        if (spawnGhostEffectTime < Facade.ItemManager.CurrentTick)
            SpawnGhostEffect();
        viewComponent?.HandleUpdateCallback(delta);
    }

    private void SpawnGhostEffect()
    {
        foreach (var item in Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!.PersistentStock.OfType<TileObjectItem>())
        {
            if (item.DefinitionId is KnownIds.LanternArch or KnownIds.WhisperHedge)
                View.SendNotification(new ScenicIngameIconOneShotItemNotification { Item = item, Asset = "Particles/halloween_ghost01" });
        }

        // Counts from the latest effect, whatever caused it, and even if no building matched.
        spawnGhostEffectTime = Facade.ItemManager.CurrentTick + SpawnGhostDelay;
    }
}

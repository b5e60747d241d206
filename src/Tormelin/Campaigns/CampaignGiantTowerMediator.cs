/*
 * Loads the tower once, on the first notification of either kind, and picks the visible sprite
 * from the state of the quest requirements. Every later notification only works out the choice
 * again, so nothing about the stage is stored.
 */
using System.Numerics;

namespace Tormelin;

/// <summary>The lighthouse far out at sea. It grows with the player's own, and is gone when that one stands.</summary>
/// <param name="position">In the world, not on the playfield.</param>
public sealed class CampaignGiantTowerMediator(Vector3 position) : ScenicMediator<CampaignGiantTowerMediator>
{
    private const string DisplayObjectName = "Sprites/giant_tower_background01";

    private static readonly (State State, string Name)[] Sprites =
        [(State.Small, "giant_tower_small"), (State.Final, "giant_tower_final"), (State.Destructed, "giant_tower_destructed")];

    private SceneObject? displayObject;
    private bool isRequested;

    public enum State
    {
        Unknown = -1,
        Small = 0,
        Final = 1,
        Destructed = 2,
    }

    public override void OnRegister() => View.RegisterObserver(this, [QuestViewStateChangedNotification.ID, ViewStartedNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        // Set before the asset arrives, so notifications during loading queue no second tower.
        if (isRequested)
        {
            ShowState();
            return;
        }

        isRequested = true;
        Facade.ResourceManager.QueueExquisite<SceneObject>(
            DisplayObjectName,
            loaded =>
            {
                displayObject = loaded.Values.FirstOrDefault();
                displayObject?.Transform.LocalPosition = position;
                // Reads the requirements now, which takes in changes made while the asset was
                // loading.
                ShowState();
            },
            instantiate: true);
    }

    private void ShowState()
    {
        // With the event running and the lighthouse dark, Small shows; once building has begun,
        // Final. When it is built, the result is Unknown, which matches no sprite, so all are
        // switched off.
        bool isThere = (Holds(KnownIds.LighthouseEventRuns) || Holds(KnownIds.LensFound))
            && Holds(KnownIds.LighthouseDark) && !Holds(KnownIds.LighthouseBuilt);
        var shown = !isThere ? State.Unknown : Holds(KnownIds.LighthouseBegun) ? State.Final : State.Small;
        foreach (var (state, name) in Sprites)
            displayObject?.FindBelow(name, inactive: true)?.SetActive(state == shown);
    }

    /// <summary>
    /// A requirement that is not defined counts as unfulfilled.
    /// </summary>
    private bool Holds(uint requirement) => Facade.DefinitionManager.Requirements[requirement]?.IsFulfilled(Facade.ItemManager) == true;
}

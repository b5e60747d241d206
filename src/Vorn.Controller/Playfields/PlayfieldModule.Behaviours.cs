/*
 * Attaches rules to tile objects, either to all that stand on the playfields or to a single one
 * that has just been placed. The rules are looked up by definition and registered through a
 * notification. An object without rules is logged and passed over, so that it does not stop the
 * setup of the others.
 */
using Common.Logging;

namespace Vorn.Controller;

public sealed partial class PlayfieldModule
{
    private readonly TileObjectRules tileObjectRules;
    private readonly PlayfieldZoneDefaultBehaviour zoneRules;

    /// <summary>The rules run once at once, so that whatever ended while nobody played is caught up here.</summary>
    private void SetupTileObjectsBehaviour(PlayfieldSetupTileObjectsBehaviourNotification notification)
    {
        foreach (var playfield in World.Playfields)
        {
            // The list is a copy, because the rules run at once on registration and may change the
            // stock that is being walked through.
            foreach (var tileObject in playfield.PersistentStock.OfType<TileObjectItem>().ToList())
                SetTileObjectBehaviour(tileObject);
        }
    }

    private void SetTileObjectBehaviour(TileObjectItem tileObject)
    {
        if (tileObjectRules.Find(tileObject.Definition) is { } rules)
        {
            Execute(new BehaviourRegisterTileObjectNotification { TileObjectItem = tileObject, Behaviour = rules });
        }
        else
        {
            Log.Error(
                "Playfield", "{0} \"{1}\" stays a building site for ever: {2} knows no rules for the family {3}.", tileObject.DefinitionId,
                tileObject.Definition.Asset, nameof(TileObjectRules), tileObject.Definition.Family);
        }
    }
}

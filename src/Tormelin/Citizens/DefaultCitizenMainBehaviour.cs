/*
 * Ties each kind of citizen event to one action; the selector tries the branches in order. Changes
 * to the playfield and to streets share an action, as both alter the map data.
 */
using Common.Tree;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

public sealed class DefaultCitizenMainBehaviour : CitizenMainBehaviourBase
{
    public override Composite<object> Composite => new PrioritySelector(
        IsCitizenAddDecorator(AddCitizenAction()),
        IsCitizenRemoveDecorator(RemoveCitizenAction()),
        IsCitizenChangeBehaviourDecorator(ApplyCitizenBehaviourAction()),
        IsCitizenOneShotBehaviourDecorator(OneShotCitizenBehaviourAction()),
        IsPlayfieldModifiedDecorator(UpdateMapDataAction()),
        // Moving a street changes nothing but the street.
        IsStreetModifiedDecorator(UpdateMapDataAction()));
}

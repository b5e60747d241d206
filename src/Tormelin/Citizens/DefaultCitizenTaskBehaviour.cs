using Common.Tree;
using static Vorn.Scenic.GeneralComposites;

namespace Tormelin;

/// <summary>The crowd follows the player's level and the people's satisfaction; now and then somebody has a wish.</summary>
public sealed class DefaultCitizenTaskBehaviour : CitizenTaskBehaviourBase
{
    // On these festive days wishes come twice as often.
    private static readonly uint[] Campaigns = [8110, 8429, 8649, 8661, 8800, 8801, 9779, 10003, 10310];

    public override Composite<object> Composite => new PrioritySelector(
        IsInitializeEvent(new Sequence(UpdateMaxCitizensAction(), SetTimer())),
        IsCreateTaskTimerExpiredEventDecorator(new Sequence(CreateTaskAction(), SetTimer())),
        IsUpdateItemValueResourceItemDecorator(UpdateMaxCitizensAction()));

    private PrioritySelector SetTimer() => new(
        IsAnyCampaignRunningDecorator(
            Mediator.Facade.ItemManager!, Mediator.Facade.DefinitionManager!, Campaigns, SetCreateTaskTimerAction(10, 20)),
        SetCreateTaskTimerAction(20, 40));
}

namespace Vorn.Controller;

/// <summary>Gives the player the fortune wheel, an order without a customer that is renewed every day.</summary>
public sealed class FortuneWheelModule : ModuleBase
{
    public FortuneWheelModule(IMvcHandler mvc, string userProxyName) : base(mvc, userProxyName) =>
        AddCommand<FortuneWheelStartUpNotification>(
            "Fortune wheel startup failed: ", sent => StartUp(sent.DefinitionId));

    protected override Exception CreateFailure(string message, Exception cause) =>
        new DemandModuleException(message, cause);

    private void StartUp(uint definitionId)
    {
        var wheel = World.Demands.GetEntryByDefinition(definitionId);
        if (wheel is null)
        {
            Execute(new PlayerBookNotification
            {
                DefinitionId = definitionId,
                Callback = booked => wheel = (DemandItem)booked[0],
            });
        }

        Execute(new BehaviourRegisterDemandNotification
        {
            DemandItem = wheel!,
            Behaviour = new DemandFortuneWheelBehaviour { Controller = Mvc.Controller },
        });
    }
}

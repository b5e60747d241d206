namespace Vorn.Scenic;

/// <summary>
/// Delivers notifications frame by frame: each observing mediator has an agent, which collects on any thread and hands
/// over on the main one.
/// </summary>
public sealed class ScenicView(UpdateHandler updateHandler) : View
{
    private readonly Dictionary<string, NotificationAgentMediator> agentList = [];

    public override void RegisterObserver(IViewMediator mediator, string[] notifications)
    {
        if (!agentList.TryGetValue(mediator.MediatorName, out var agent))
        {
            agent = new NotificationAgentMediator((IScenicModuleMediator)mediator, updateHandler);
            base.RegisterMediator(agent, mediator.MediatorGroup);
            agentList.Add(mediator.MediatorName, agent);
        }

        base.RegisterObserver(agent, notifications);
    }

    public override void RemoveObserver(string notificationName, IViewMediator mediator)
    {
        if (mediator is NotificationAgentMediator)
            base.RemoveObserver(notificationName, mediator);
        else if (agentList.TryGetValue(mediator.MediatorName, out var agent))
            base.RemoveObserver(notificationName, agent);
    }

    public override IViewMediator RegisterMediator(IViewMediator mediator, string? groupName) =>
        mediator is IScenicModuleMediator
            ? base.RegisterMediator(mediator, groupName)
            : throw new ArgumentException("mediator is not inherit from IScenicModuleMediator", nameof(mediator));

    public override IViewMediator? RemoveMediator(string mediatorName)
    {
        if (agentList.TryGetValue(mediatorName, out var agent))
        {
            base.RemoveMediator(agent.MediatorName);
            agentList.Remove(mediatorName);
        }

        return base.RemoveMediator(mediatorName);
    }
}

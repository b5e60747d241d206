using Common.Collection;

namespace Common.Mvc;

/// <summary>Keeps the mediators by name, and for each notification name its observers.</summary>
public interface IView : INotifier
{
    /// <summary>A mediator registered twice for a name is called twice.</summary>
    void RegisterObserver(IViewMediator mediator, string[] notifications);

    void RemoveObserver(string notificationName, IViewMediator mediator);

    bool HasObserver(string notificationName);

    /// <inheritdoc cref="RegisterMediator(IViewMediator, string?)"/>
    IViewMediator RegisterMediator(IViewMediator mediator);

    /// <returns>The mediator that holds the name now: an earlier one stays.</returns>
    IViewMediator RegisterMediator(IViewMediator mediator, string? groupName);

    IViewMediator? RetrieveMediator(string mediatorName);

    T? Mediator<T>() where T : class, IViewMediator;

    /// <summary>The group's mediators in the order of registration; all mediators if no group is given.</summary>
    ReadOnlyList<IViewMediator> RetrieveMediators(string? groupName);

    IViewMediator? RemoveMediator(string mediatorName);

    T? RemoveMediator<T>() where T : class, IViewMediator;

    void RemoveMediatorGroup(string? groupName);

    bool HasMediator(string mediatorName);

    bool HasMediator<T>() where T : class, IViewMediator;
}

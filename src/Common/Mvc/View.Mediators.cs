/*
 * Keeps the view's mediators by name and ties their lifetime to their observer entries.
 * Registering stores and links a mediator, then calls OnRegister, where it can sign up for
 * notifications; removing takes away its observer entries before OnRemove. All of this happens
 * under SyncRoot, which is re-entrant, so these callbacks may call the view again on the same
 * thread.
 */
using Common.Collection;

namespace Common.Mvc;

public partial class View
{
    protected Dictionary<string, IViewMediator> MediatorMap { get; } = [];

    public virtual IViewMediator RegisterMediator(IViewMediator mediator) => RegisterMediator(mediator, "");

    public virtual IViewMediator RegisterMediator(IViewMediator mediator, string? groupName)
    {
        lock (SyncRoot)
        {
            // The first holder of a name stays. The newcomer gets no links and no OnRegister, so
            // callers should go on with the returned mediator.
            if (MediatorMap.TryGetValue(mediator.MediatorName, out var registered))
                return registered;

            MediatorMap.Add(mediator.MediatorName, mediator);
            mediator.Model = Model;
            mediator.View = this;
            mediator.Controller = Controller;
            mediator.MediatorGroup = groupName;
            // Comes last because a BaseMediator throws when its links are read before they are
            // set.
            mediator.OnRegister();
            return mediator;
        }
    }

    public virtual IViewMediator? RetrieveMediator(string mediatorName)
    {
        lock (SyncRoot)
            return MediatorMap.GetValueOrDefault(mediatorName);
    }

    /// <summary>
    /// The cast throws InvalidCastException if the mediator under that name is not a T.
    /// </summary>
    public virtual T? Mediator<T>() where T : class, IViewMediator =>
        (T?)RetrieveMediator(CustomMediatorHelper.GetMediatorName(typeof(T)));

    public virtual ReadOnlyList<IViewMediator> RetrieveMediators(string? groupName)
    {
        lock (SyncRoot)
        {
            // Copied into a new array under the lock, so later registrations do not disturb a
            // caller who is looping over the result.
            return new ReadOnlyList<IViewMediator>(
                [.. MediatorMap.Values.Where(mediator => groupName is null || mediator.MediatorGroup == groupName)]);
        }
    }

    public virtual IViewMediator? RemoveMediator(string mediatorName)
    {
        lock (SyncRoot)
        {
            if (!MediatorMap.TryGetValue(mediatorName, out var mediator))
                return null;

            // Loops over a copy of the keys, since RemoveObserver drops a name along with its last
            // observer.
            foreach (string? notificationName in ObserverMap.Keys.ToArray())
                RemoveAllEntries(notificationName, mediator);

            MediatorMap.Remove(mediatorName);
            mediator.OnRemove();
            return mediator;
        }
    }

    public virtual T? RemoveMediator<T>() where T : class, IViewMediator =>
        (T?)RemoveMediator(CustomMediatorHelper.GetMediatorName(typeof(T)));

    public virtual void RemoveMediatorGroup(string? groupName)
    {
        lock (SyncRoot)
        {
            // Here null matches only mediators whose group is null, whereas RetrieveMediators
            // takes null to mean all. The array is needed because RemoveMediator changes the map
            // during the loop.
            var group = MediatorMap.Values.Where(mediator => mediator.MediatorGroup == groupName).ToArray();
            foreach (var mediator in group)
                RemoveMediator(mediator.MediatorName);
        }
    }

    public virtual bool HasMediator(string mediatorName)
    {
        lock (SyncRoot)
            return MediatorMap.ContainsKey(mediatorName);
    }

    public virtual bool HasMediator<T>() where T : class, IViewMediator =>
        HasMediator(CustomMediatorHelper.GetMediatorName(typeof(T)));

    // A subclass may have registered another observer in the mediator's place, so only the list's length tells.
    private void RemoveAllEntries(string notificationName, IViewMediator mediator)
    {
        int before;
        // RemoveObserver takes off one entry per call. With three observers, two of them this
        // mediator, the count goes 3, 2, 1 and stays at 1, which ends the loop.
        do
        {
            before = CountObservers(notificationName);
            RemoveObserver(notificationName, mediator);
        }
        while (CountObservers(notificationName) < before);
    }

    /// <summary>
    /// A name that has lost its last observer is no longer in the map and counts as 0.
    /// </summary>
    private int CountObservers(string notificationName) =>
        ObserverMap.TryGetValue(notificationName, out var observers) ? observers.Length : 0;
}

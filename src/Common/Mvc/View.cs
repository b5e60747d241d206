namespace Common.Mvc;

/// <summary>
/// Delivers at once, on the sender's thread, in the order of registration. The class calls itself only through its
/// virtual methods, so that a view that delivers later sees every registration and removal.
/// </summary>
public partial class View : IView
{
    protected internal IController Controller { get; internal set; } = null!;

    protected internal IModel Model { get; internal set; } = null!;

    /// <summary>The arrays are replaced, never changed: a delivery goes on with the one it began with.</summary>
    protected Dictionary<string, IViewObserver[]> ObserverMap { get; } = [];

    protected object SyncRoot { get; } = new();

    public virtual void RegisterObserver(IViewMediator mediator, string[] notifications)
    {
        if (notifications.Length == 0)
            return;

        lock (SyncRoot)
        {
            foreach (string name in notifications)
                ObserverMap[name] = [.. ObserverMap.GetValueOrDefault(name, []), mediator];
        }
    }

    public virtual void RemoveObserver(string notificationName, IViewMediator mediator)
    {
        lock (SyncRoot)
        {
            if (!ObserverMap.TryGetValue(notificationName, out var observers))
                return;

            int index = Array.FindIndex(observers, observer => ReferenceEquals(observer, mediator));
            if (index < 0)
                return;

            if (observers.Length == 1)
                ObserverMap.Remove(notificationName);
            else
                ObserverMap[notificationName] = [.. observers[..index], .. observers[(index + 1)..]];
        }
    }

    public bool HasObserver(string notificationName)
    {
        lock (SyncRoot)
            return ObserverMap.ContainsKey(notificationName);
    }

    public virtual void SendNotification(IViewNotification notification) => NotifyObservers(notification);

    public virtual void SendNotification(string notificationName) =>
        SendNotification(new SimpleViewNotification(notificationName));

    public virtual void SendNotification(string notificationName, object? body) =>
        SendNotification(new SimpleViewNotification(notificationName, body));

    public virtual void SendNotification(string notificationName, object? body, string? type) =>
        SendNotification(new SimpleViewNotification(notificationName, body, type));

    protected virtual void NotifyObservers(IViewNotification notification)
    {
        IViewObserver[]? observers;
        lock (SyncRoot)
        {
            if (!ObserverMap.TryGetValue(notification.Name, out observers))
                return;
        }

        foreach (var observer in observers)
            observer.HandleNotification(notification);
    }
}

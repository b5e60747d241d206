namespace Vorn.Scenic;

/// <summary>Stands before a mediator and keeps its notifications until the next frame.</summary>
internal sealed class NotificationAgentMediator(IScenicModuleMediator parentMediator, UpdateHandler updateHandler)
    : BaseMediator($"{parentMediator.MediatorName}_agent")
{
    private const int CacheInitSize = 64, CacheMaxLimit = 8192;

    private readonly int ownerThreadId = Environment.CurrentManagedThreadId;
    private readonly Lock syncRoot = new();
    private List<IViewNotification> notificationCache = new(CacheInitSize), delivering = new(CacheInitSize);

    public bool IsOwnerThread => Environment.CurrentManagedThreadId == ownerThreadId;

    public override void OnRegister() => updateHandler.Register(Update);

    public override void OnRemove()
    {
        updateHandler.Unregister(Update);
        // Notifications that still wait for the mediator's thread are dropped.
        lock (syncRoot)
            notificationCache.Clear();
    }

    /// <remarks>Runs on the sender's thread.</remarks>
    public override void HandleNotification(IViewNotification notification)
    {
        lock (syncRoot)
        {
            if (notificationCache.Count == CacheMaxLimit)
                throw new InvalidOperationException("Cache overflow, please set higher Update() call frequency");
            notificationCache.Add(notification);
        }
    }

    private void Update(float deltaTime)
    {
        lock (syncRoot)
        {
            if (notificationCache.Count == 0)
                return;
            (notificationCache, delivering) = (delivering, notificationCache);
        }

        try
        {
            foreach (var notification in delivering)
                parentMediator.HandleNotification(notification);
            parentMediator.AfterHandleNotifications();
        }
        finally
        {
            delivering.Clear();
        }
    }
}

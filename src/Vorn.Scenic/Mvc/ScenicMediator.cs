namespace Vorn.Scenic;

/// <summary>
/// Base of all mediators. Notifications arrive on the main thread, once per frame and in the order sent, from any thread.
/// A mediator that loads something overrides <see cref="Load"/> and reports with <see cref="OnLoadFinished"/> when all is
/// there: the game begins when the last one has reported.
/// </summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class ScenicMediator<T> : CustomMediator<T>, IScenicModuleMediator
{
    private ScenicViewProxy? viewProxyCached;

    public event Action<IScenicModuleMediator>? LoadFinished;

    public long Index { get; set; }

    // There is none before the modules are prepared, but nobody loads a mediator as early as that.
    public ScenicViewProxy Facade => (viewProxyCached ??= Model.Proxy<ScenicViewProxy>())!;

    public virtual void Load() => OnLoadFinished();

    public virtual void Unload() => LoadFinished = null;

    public virtual void OnViewComponentReady(IScenicViewComponent viewComponent) => OnLoadFinished();

    public virtual void AfterHandleNotifications()
    {
    }

    protected virtual void OnLoadFinished() => LoadFinished?.Invoke(this);
}

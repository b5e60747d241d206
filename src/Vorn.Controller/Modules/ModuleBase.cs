namespace Vorn.Controller;

/// <summary>
/// A module owns one area of the player's world and is its only writer. Nothing calls it directly: screens, rule trees
/// and other modules execute notifications. Its constructor states what it answers; disposing it takes all that back.
/// </summary>
/// <param name="userProxyName">The player proxy may be registered later than the module is made.</param>
public abstract partial class ModuleBase(IMvcHandler mvc, string userProxyName) : IModule
{
    private readonly List<string> commandNames = [];
    private Action? takeBack;

    protected IMvcHandler Mvc => mvc;

    protected IUserProxy UserProxy => field ??= (IUserProxy)mvc.Model.RetrieveProxy(userProxyName)!;

    protected ItemManager World => UserProxy.ItemManager;

    public virtual void Dispose()
    {
        mvc.Controller.RemoveCommands([.. commandNames]);
        takeBack?.Invoke();
        GC.SuppressFinalize(this);
    }

    /// <summary>The failure under which everything that goes wrong in this module reaches the sender.</summary>
    protected abstract Exception CreateFailure(string message, Exception cause);

    protected T AddProxy<T>(T proxy)
        where T : class, IModelProxy
    {
        mvc.Model.RegisterProxy(proxy);
        takeBack += () => mvc.Model.RemoveProxy(proxy.ProxyName);
        return proxy;
    }

    protected void RunEveryFrame(UpdateHandler updateHandler, Action<float> callback)
    {
        updateHandler.Register(callback);
        takeBack += () => updateHandler.Unregister(callback);
    }

    /// <summary>Answers the notifications of a class.</summary>
    /// <param name="failureText">Ends in "failed: "; what went wrong follows.</param>
    /// <param name="changesWorld">Runs behind the player's lock, which the saving thread respects.</param>
    protected void AddCommand<T>(string failureText, Action<T> execute, bool changesWorld = true)
        where T : CustomControllerNotification<T>
    {
        string name = CustomNotificationBase<T>.ID;
        mvc.Controller.RegisterCommand(name, new Command<T>(this, failureText, execute, changesWorld));
        commandNames.Add(name);
    }

    protected void Execute(IControllerNotification notification) => mvc.Controller.ExecuteCommand(notification);

    protected void PushScore(ProgressScoreWeight weight) =>
        Execute(new ProgressPushScoreNotification { Weight = weight });

    /// <summary>Shows the changes to the views and tells the save game how much they weigh.</summary>
    /// <param name="silent">The caller announces them later, together with its own changes.</param>
    protected void Finish(ProgressScoreWeight weight, bool silent = false)
    {
        if (!silent)
            UserProxy.Commit();
        PushScore(weight);
    }
}

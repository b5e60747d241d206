/*
 * Stores proxies by name under a lock and hands each one the view when it is registered. The
 * generic methods work out the name from the type argument and then go through the methods that
 * take a name.
 */
namespace Common.Mvc;

/// <inheritdoc/>
public class Model : IModel
{
    protected internal IView View { get; internal set; } = null!;

    protected Dictionary<string, IModelProxy> ProxyMap { get; } = [];

    protected object SyncRoot { get; } = new();

    public virtual void RegisterProxy(IModelProxy proxy)
    {
        lock (SyncRoot)
            ProxyMap[proxy.ProxyName] = proxy;

        proxy.View = View;
        // Called after the lock is released and View is set, so the proxy can already send
        // notifications and find itself in the model.
        proxy.OnRegister();
    }

    public virtual IModelProxy? RetrieveProxy(string? proxyName)
    {
        lock (SyncRoot)
            return proxyName is null ? null : ProxyMap.GetValueOrDefault(proxyName);
    }

    /// <summary>
    /// A CustomProxy is named after its run-time class, so asking for its base class or an
    /// interface looks under another name and does not find it.
    /// </summary>
    public virtual T? Proxy<T>() where T : class, IModelProxy =>
        (T?)RetrieveProxy(CustomProxyHelper.GetProxyName(typeof(T)));

    public T RequireProxy<T>() where T : class, IModelProxy =>
        Proxy<T>() ?? throw new InvalidOperationException($"No {typeof(T).Name} is registered.");

    public virtual bool HasProxy(string proxyName)
    {
        lock (SyncRoot)
            return ProxyMap.ContainsKey(proxyName);
    }

    public virtual bool HasProxy<T>() where T : class, IModelProxy =>
        HasProxy(CustomProxyHelper.GetProxyName(typeof(T)));

    public virtual IModelProxy? RemoveProxy(string proxyName)
    {
        lock (SyncRoot)
        {
            // The proxy has left the map when OnRemove runs. For an unknown name the out value is
            // null, which is then returned.
            if (ProxyMap.Remove(proxyName, out var proxy))
                proxy.OnRemove();
            return proxy;
        }
    }

    public virtual T? RemoveProxy<T>() where T : class, IModelProxy =>
        (T?)RemoveProxy(CustomProxyHelper.GetProxyName(typeof(T)));
}

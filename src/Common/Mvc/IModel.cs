namespace Common.Mvc;

/// <summary>Keeps the proxies by name; a typed proxy is named after its class.</summary>
public interface IModel
{
    /// <summary>Replaces a proxy of the same name, which gets no <see cref="IModelProxy.OnRemove"/>.</summary>
    void RegisterProxy(IModelProxy proxy);

    IModelProxy? RetrieveProxy(string? proxyName);

    T? Proxy<T>() where T : class, IModelProxy;

    /// <exception cref="InvalidOperationException">No such proxy is registered.</exception>
    T RequireProxy<T>() where T : class, IModelProxy;

    IModelProxy? RemoveProxy(string proxyName);

    T? RemoveProxy<T>() where T : class, IModelProxy;

    bool HasProxy(string proxyName);

    bool HasProxy<T>() where T : class, IModelProxy;
}

namespace Common.Mvc;

/// <summary>A proxy with a name of its maker's choice.</summary>
public class SimpleProxy(string proxyName, object? data = null) : IModelProxy
{
    /// <summary>Set when the model registers the proxy.</summary>
    public IView View { get; set; } = null!;

    public virtual string ProxyName { get; } = proxyName;

    public virtual object? Data { get; set; } = data;

    public virtual void OnRegister() { }

    /// <inheritdoc/>
    public virtual void OnRemove() { }
}

namespace Common.Mvc;

/// <summary>A proxy that is named after its own run-time class.</summary>
/// <typeparam name="T">The concrete proxy class.</typeparam>
public abstract class CustomProxy<T> : IModelProxy
{
    protected CustomProxy(object? data = null)
    {
        ProxyName = CustomProxyHelper.GetProxyName(GetType());
        Data = data;
    }

    /// <inheritdoc cref="SimpleProxy.View"/>
    public IView View { get; set; } = null!;

    public virtual string ProxyName { get; }

    public virtual object? Data { get; set; }

    public void SendNotification(IViewNotification notification) => View.SendNotification(notification);

    public virtual void OnRegister() { }

    /// <inheritdoc/>
    public virtual void OnRemove() { }
}

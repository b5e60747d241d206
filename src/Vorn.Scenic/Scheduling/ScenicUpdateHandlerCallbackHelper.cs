namespace Vorn.Scenic;

/// <summary>A callback that runs in every frame while it is switched on.</summary>
public sealed class ScenicUpdateHandlerCallbackHelper(UpdateHandler updateHandler, Action<float> callback) : IDisposable
{
    private UpdateHandler updateHandler = updateHandler;
    private bool isRegistered;

    public void Register()
    {
        if (!isRegistered)
            updateHandler.Register(callback);
        isRegistered = true;
    }

    public void Unregister()
    {
        if (isRegistered)
            updateHandler.Unregister(callback);
        isRegistered = false;
    }

    /// <summary>Goes on with another scheduler, if it was switched on.</summary>
    public void SwapUpdateHandler(UpdateHandler other)
    {
        bool wasRegistered = isRegistered;
        Unregister();
        updateHandler = other;
        if (wasRegistered)
            Register();
    }

    public void Dispose() => Unregister();
}

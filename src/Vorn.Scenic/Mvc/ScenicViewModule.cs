using Common.Logging;

namespace Vorn.Scenic;

/// <summary>Gives the view side its facade, and answers who asks for the game's end.</summary>
public sealed class ScenicViewModule : ModuleBase
{
    public ScenicViewModule(IMvcHandler mvc, ScenicViewProxy viewProxy)
        : base(mvc, PlayerProxy.ID)
    {
        ViewProxy = AddProxy(viewProxy);
        AddCommand<ScenicViewStartupFinishNotification>("Start view failed: ", _ => ViewProxy.HasStarted(), changesWorld: false);
        AddCommand<ScenicViewShutdownInvokeNotification>("Shutdown failed: ", _ => InvokeShutdown(), changesWorld: false);
    }

    /// <summary>Somebody wants the game to save and end.</summary>
    public event Action? Shutdown;

    public ScenicViewProxy ViewProxy { get; }

    public override void Dispose()
    {
        base.Dispose();
        Shutdown = null;
    }

    protected override Exception CreateFailure(string message, Exception cause) => new InvalidOperationException(message, cause);

    private void InvokeShutdown()
    {
        Log.Notice("Invoked Shutdown");
        Shutdown?.Invoke();
    }
}

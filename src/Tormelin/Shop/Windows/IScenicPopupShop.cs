namespace Tormelin;

/// <summary>A window on the stack of a shop.</summary>
public interface IScenicPopupShop : IDisposable
{
    event Action<object, ViewEventArguments>? OnEvent;

    event Action<ScenicUIViewComponentBase>? OnLoadFailedEvent;

    void Refresh();
}

using Common.Mvc;
using static Vorn.Model.ItemManager;

namespace Vorn.Model;

/// <summary>
/// Hands each change of an item to the view side at once, on the thread that made it. Implementations only take a note:
/// the world is in the middle of a change.
/// </summary>
public abstract class ViewProxy : CustomProxy<ViewProxy>
{
    public DefinitionManager DefinitionManager { get; set; } = null!;

    /// <summary>Set before the proxy is registered; without it no changes arrive.</summary>
    public ItemManager ItemManager { get; set; } = null!;

    public I18nManager I18nManager { get; set; } = null!;

    public IApplicationContext ApplicationContext { get; set; } = null!;

    public override void OnRegister() => ItemManager?.RegisterEventCallback(OnChange);

    public override void OnRemove() => ItemManager?.UnregisterEventCallback(OnChange);

    public virtual void HasStarted() => SendNotification(new ViewStartedNotification());

    protected abstract void OnItemManagerUpdateValue(NotifyEventArgs args);

    protected abstract void OnItemManagerAddEntry(NotifyEventArgs args);

    /// <summary>The item was removed or archived.</summary>
    protected abstract void OnItemManagerRemoveEntry(NotifyEventArgs args);

    private void OnChange(Event eventType, NotifyEventArgs args)
    {
        if (eventType == Event.UpdatedValue)
            OnItemManagerUpdateValue(args);
        else if (eventType == Event.AddEntry)
            OnItemManagerAddEntry(args);
        else
            OnItemManagerRemoveEntry(args);
    }
}

namespace Vorn.Scenic;

/// <summary>Opens the prompts that any part of the game asks for, and hears what the player answers.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
public abstract class ScenicPromptMediatorBase<T> : ScenicMediator<T>
{
    private readonly Dictionary<ScenicUIViewComponentBase, CurrentData> viewComponents = [];

    public override void OnRegister()
    {
        base.OnRegister();
        View.RegisterObserver(this, [ScenicOpenPromptNotification.ID]);
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ScenicOpenPromptNotification open)
            LoadViewComponent(open.ViewComponent, open.Owner, open.Arguments);
    }

    protected virtual void LoadViewComponent(ScenicPromptViewComponentBase viewComponent, object? owner, object?[] arguments)
    {
        viewComponents.Add(viewComponent, new(owner, arguments));
        viewComponent.OnEvent += HandleEvent;
        viewComponent.OnLoadFailedEvent += UnloadViewComponent;
        viewComponent.Load();
    }

    /// <summary>Also while it loads.</summary>
    protected bool IsOpen(string asset) => viewComponents.Keys.Any(open => ((ScenicPromptViewComponentBase)open).Asset == asset);

    /// <summary>Closes the prompt. Does nothing for one that is not open.</summary>
    protected virtual void UnloadViewComponent(ScenicUIViewComponentBase? viewComponent)
    {
        if (viewComponent == null || !viewComponents.Remove(viewComponent))
            return;

        viewComponent.OnEvent -= HandleEvent;
        viewComponent.OnLoadFailedEvent -= UnloadViewComponent;
        viewComponent.Dispose();
    }

    /// <summary>The player did something in a prompt.</summary>
    /// <param name="data">What the prompt was opened with.</param>
    protected abstract void HandleCustomEvent(ScenicPromptViewComponentBase sender, ViewEventArguments args, CurrentData data);

    private void HandleEvent(object sender, ViewEventArguments args)
    {
        if (sender is ScenicPromptViewComponentBase prompt && viewComponents.TryGetValue(prompt, out var data))
            HandleCustomEvent(prompt, args, data);
    }

    protected sealed record CurrentData(object? Owner, object?[] Arguments);
}

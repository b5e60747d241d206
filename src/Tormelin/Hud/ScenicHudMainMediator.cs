using Common.Logging;

namespace Tormelin;

/// <summary>
/// Shows the windows at the edges of the screen: each is a repository that the player owns, and named after its blueprint.
/// </summary>
public sealed class ScenicHudMainMediator : ScenicMediator<ScenicHudMainMediator>
{
    private readonly List<ScenicHudMainViewComponent> viewComponents = [];
    private int viewComponentsLoading;
    private bool isAskingToExit;

    public override void OnRegister() => View.RegisterObserver(this, [ViewStartedNotification.ID, UserUpdateItemValueNotification.ID]);

    public override void Load()
    {
        RepositoryItem[] windows =
            [.. Facade.ItemManager.Repositories.GetSnapshot().Where(item => item.Definition.Family == Family.RespositoryHud)];
        viewComponentsLoading = windows.Length;
        if (windows.Length == 0)
        {
            Log.Error("Hud", "The player owns no window for the edges of the screen.");
            OnLoadFinished();
        }

        foreach (var window in windows)
        {
            var viewComponent = new ScenicHudMainViewComponent(this, window);
            viewComponents.Add(viewComponent);
            viewComponent.OnLoadFailedEvent += OnViewComponentReady;
            viewComponent.Load();
        }
    }

    public override void Unload()
    {
        viewComponents.ForEach(viewComponent => viewComponent.Dispose());
        viewComponents.Clear();
        base.Unload();
    }

    /// <summary>The last one ends the loading.</summary>
    public override void OnViewComponentReady(IScenicViewComponent viewComponent)
    {
        if (--viewComponentsLoading == 0)
            OnLoadFinished();
    }

    public override void HandleNotification(IViewNotification notification)
    {
        if (notification is ViewStartedNotification)
            viewComponents.ForEach(viewComponent => viewComponent.SetActive(true));
        else if (notification is UserUpdateItemValueNotification changed && changed.AffectedItemTypes.Contains(typeof(ResourceItem)))
            viewComponents.ForEach(viewComponent => viewComponent.Refresh());
    }

    /// <summary>Asks first, and only once: the key may be pressed again while the prompt is on its way.</summary>
    public void CloseApplication()
    {
        if (isAskingToExit)
            return;

        isAskingToExit = true;
        var prompt = new ScenicPromptSimpleViewComponent(Facade, "popup_prompt_exit_game", "Icons/exit_game", callback: HandleExitAnswer);
        prompt.OnLoadFailedEvent += _ => isAskingToExit = false;
        View.SendNotification(new ScenicOpenPromptNotification(prompt, this));
    }

    private void HandleExitAnswer(object? sender, ViewEventArguments answer)
    {
        isAskingToExit = false;
        if (answer.Event == ViewEventAction.Apply)
            Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
    }
}

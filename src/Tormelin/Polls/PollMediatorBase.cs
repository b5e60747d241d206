namespace Tormelin;

/// <summary>Shows the window of a poll and sends its answer to the back end.</summary>
/// <typeparam name="T">The concrete mediator class.</typeparam>
/// <typeparam name="TViewComponent">Drives the window.</typeparam>
public abstract class PollMediatorBase<T, TViewComponent>(long triggerLimitXp) : ExperienceMediatorBase<T>(triggerLimitXp)
    where TViewComponent : ScenicPromptViewComponentBase
{
    protected TViewComponent? ViewComponent { get; private set; }

    public override void Unload()
    {
        Close();
        base.Unload();
    }

    protected abstract void HandleEvent(TViewComponent window, ViewEventArguments arguments);

    protected void Open(TViewComponent window)
    {
        ViewComponent = window;
        window.OnEvent += (_, arguments) => HandleEvent(window, arguments);
        window.OnLoadFailedEvent += _ => Close();
        window.Load();
    }

    protected void Close()
    {
        ViewComponent?.Dispose();
        ViewComponent = null;
    }

    protected void SendAnswer(string pollName, int selection, string? message) => Controller.ExecuteCommand(
        new RemoteEnqueueRequestNotification
        {
            RequestData = new AnalyticsPollAnswerData { PollName = pollName, Selection = selection, Message = message },
        });
}

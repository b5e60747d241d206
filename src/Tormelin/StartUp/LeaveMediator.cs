namespace Tormelin;

/// <summary>Escape ends the game.</summary>
internal sealed class LeaveMediator(UpdateHandler updateHandler) : ScenicMediator<LeaveMediator>
{
    public override void Load()
    {
        updateHandler.Register(_ =>
        {
            if (Input.KeyPressed(Keys.Escape))
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
        });
        OnLoadFinished();
    }
}

namespace Tormelin;

/// <summary>Shows the island as it will be, until the player's own grounds take its place. Escape ends the game.</summary>
internal sealed class IslandMediator(UpdateHandler updateHandler) : ScenicMediator<IslandMediator>
{
    public override void Load()
    {
        Island.Open();
        updateHandler.Register(_ =>
        {
            if (Input.KeyPressed(Keys.Escape))
                Controller.ExecuteCommand(new ScenicViewShutdownInvokeNotification());
        });
        OnLoadFinished();
    }
}

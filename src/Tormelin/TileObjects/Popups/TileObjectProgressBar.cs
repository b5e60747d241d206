namespace Tormelin;

/// <summary>Lets the bar beside it show how far the tile object of its window has come.</summary>
public sealed class TileObjectProgressBar : SceneScript
{
    private DialogueRootItemContainer? window;

    protected override void OnCreate() => window = Object.GetAbove<DialogueRootItemContainer>(inactive: true);

    protected override void OnUpdate()
    {
        if (window is { HasFacade: true, RootItem: TileObjectItem item }
            && item.GetProgress(window.Facade.ItemManager.CurrentTick) is { } progress)
            Object.Get<UiProgressBar>()!.Value = progress;
    }
}

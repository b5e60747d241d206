namespace Tormelin;

/// <summary>Lets the bar beside it show how far the tile object of its window has come.</summary>
public sealed class TileObjectProgressBar : SceneScript
{
    private DialogueTileObjectBase? window;

    protected override void OnCreate() => window = Object.GetAbove<DialogueTileObjectBase>(inactive: true);

    protected override void OnUpdate()
    {
        if (window is { HasFacade: true, TileObjectItem: not null })
            Object.Get<UiProgressBar>()!.Value = window.GetProgress();
    }
}

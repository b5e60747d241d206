namespace Tormelin;

internal sealed class ScenicHudMainViewComponent(ScenicHudMainMediator parentMediator, RepositoryItem hudItem)
    : ScenicUIViewComponentBase(parentMediator.Facade)
{
    public void Load() => Load("UI/" + hudItem.Definition.Asset);

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        Window.Content.Load(Facade);
        parentMediator.OnViewComponentReady(this);
    }

    /// <summary>Behind it there is nothing that one could go back to.</summary>
    protected override bool HandleBackEvent()
    {
        parentMediator.CloseApplication();
        return true;
    }
}

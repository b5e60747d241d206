namespace Tormelin;

/// <summary>A window of several panels, of which one is shown: at first the first.</summary>
public abstract class DialoguePanelsBase : DialogueBase
{
    protected abstract SceneObject?[] Panels { get; }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        Show(Panels[0]);
        LoadContent();
    }

    protected override void OnContentLoaded()
    {
        base.OnContentLoaded();
        HandlePreloadComplete();
        HandleLoadComplete();
    }

    protected virtual void Show(SceneObject? shown)
    {
        foreach (var panel in Panels)
            panel?.SetActive(panel == shown);
    }
}

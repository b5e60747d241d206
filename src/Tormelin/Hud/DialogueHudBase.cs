namespace Tormelin;

/// <summary>The content of a window at the edges of the screen. It has nothing to wait for.</summary>
public abstract class DialogueHudBase : DialogueBase
{
    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        HandlePreloadComplete();
        HandleLoadComplete();
    }
}

namespace Vorn.Scenic;

/// <summary>Gives its object a place in the order of drawing, whatever material it shares with others.</summary>
#pragma warning disable CA1711 // what it sets is called so
public sealed class ScenicSetRenderQueue : SceneScript
#pragma warning restore CA1711
{
    public int RenderQueue = Material.DefaultQueue;

    protected override void OnStart()
    {
        if (Object.Get<Renderer>() is { } renderer)
            renderer.Queue = RenderQueue;
    }
}

using Engine;

namespace Tormelin.Scenes;

/// <summary>A window over the screen's buttons, made from a blueprint.</summary>
public abstract class WindowScene(string blueprint) : TestScene
{
    protected const string Hud = "Samples/hud";

    protected override void Build()
    {
        var root = new SceneObject("UI Root (2D)") { Layer = Layers.UI };
        root.Add<UiRoot>();
        root.Add<UiPanel>();
        var ground = new SceneObject("ground", root).Add<UiTexture>();
        ground.Color = new Color32(0x8A, 0xBE, 0x50);
        ground.Object.Add<UiFullScreen>();
        if (blueprint != Hud)
            Blueprint.Create(Hud, root);
        Blueprint.Create(blueprint, root);
    }
}

using Engine;

namespace Tormelin.Scenes;

/// <summary>A window over the playfield's green, made from a blueprint.</summary>
public abstract class WindowScene(string blueprint) : TestScene
{
    protected override void Build()
    {
        var root = new SceneObject("UI Root (2D)") { Layer = Layers.UI };
        root.Add<UiRoot>();
        root.Add<UiPanel>();
        var ground = new SceneObject("ground", root).Add<UiTexture>();
        ground.Color = new Color32(0x8A, 0xBE, 0x50);
        ground.Object.Add<UiFullScreen>();
        Blueprint.Create(blueprint, root);
    }
}

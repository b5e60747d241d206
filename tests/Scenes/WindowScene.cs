using Engine;

namespace Tormelin.Scenes;

/// <summary>A window over the screen's buttons, made from a blueprint.</summary>
public abstract class WindowScene(string blueprint) : TestScene
{
    protected const string Hud = "Samples/hud";

    protected override void Build()
    {
        var root = Blueprint.Create("UI/root");
        AddGround(root, hasHud: blueprint != Hud);
        Blueprint.Create(blueprint, root);
    }

    internal static void AddGround(SceneObject root, bool hasHud = true)
    {
        var lawn = new SceneObject("lawn", root);
        lawn.Add<UiPanel>();
        lawn.Add<UiTexture>().Color = new Color32(0x8A, 0xBE, 0x50);
        lawn.Add<UiFullScreen>();
        if (hasHud)
            Blueprint.Create(Hud, root);
    }
}

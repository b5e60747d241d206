using Engine;

namespace Tormelin.Scenes;

/// <summary>The controls of the toolkit in one window.</summary>
public sealed class WidgetsScene : TestScene
{
    protected override void Build()
    {
        var root = Blueprint.Create("UI/root");
        var lawn = new SceneObject("lawn", root);
        lawn.Add<UiPanel>();
        lawn.Add<UiTexture>().Color = new Color32(0x8A, 0xBE, 0x50);
        lawn.Add<UiFullScreen>();
        Blueprint.Create("Gallery/widgets", root);
    }
}

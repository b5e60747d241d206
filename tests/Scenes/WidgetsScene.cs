using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Every widget of the toolkit.</summary>
public sealed class WidgetsScene : TestScene
{
    protected override void Build()
    {
        var root = new SceneObject("UI Root (2D)") { Layer = Layers.UI };
        root.Add<UiRoot>();
        root.Add<UiPanel>();
        var ground = New<UiTexture>(root, 0, 0);
        ground.Color = new Color32(120, 170, 90);
        ground.Object.Add<UiFullScreen>();
        Sprite(root, "window", 0, 0, 448, 272);
        Sprite(root, "button-green", 0, -80, 90, 24).Object.Add<UiButton>();
        Label(root, "{hammer} Upgrade", 0, -79, 80, 10, Color32.White);
        Sprite(root, "coin", -100, 40, 24, 24);
        Sprite(root, "ribbon-red", 0, 140, 150, 25.6f);
        Label(root, "Royal Market", 0, 142, 130, 13, Color32.White).Font = "display";
        Label(root, "Today the village sits at one long table. Bring [4FA83A]wheat[-] to the {wheat} mill and bread to me. Съешь ещё этих мягких французских булок.", 50, 30, 140, 8, new Color32(74, 38, 23));
    }

    private static UiSprite Sprite(SceneObject parent, string name, float x, float y, float width, float height)
    {
        var sprite = New<UiSprite>(parent, x, y);
        (sprite.SpriteName, sprite.Width, sprite.Height) = (name, width, height);
        return sprite;
    }

    private static UiLabel Label(SceneObject parent, string text, float x, float y, float width, float size, Color32 color)
    {
        var label = New<UiLabel>(parent, x, y);
        (label.Text, label.Width, label.FontSize, label.Color) = (text, width, size, color);
        if (color == Color32.White)
            label.Outline = new Color32(74, 38, 23);
        return label;
    }

    private static T New<T>(SceneObject parent, float x, float y) where T : Component, new()
    {
        var item = new SceneObject(typeof(T).Name, parent);
        item.Transform.LocalPosition = new Vector3(x, y, 0);
        return item.Add<T>();
    }
}

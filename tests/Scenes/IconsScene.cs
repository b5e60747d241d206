/*
 * Stands eight icons on the lawn, at heights that i * 3 % 8 scatters without repeating one, with
 * rings filled from one eighth to whole.
 */
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Widgets that stand in the world.</summary>
public sealed class IconsScene : TestScene
{
    protected override void Build()
    {
        TownScene.OpenLawn();
        for (int i = 0; i < 8; i++)
        {
            var icon = Blueprint.Create("Samples/icon");
            icon.Transform.LocalPosition = new Vector3(i * 3 - 10, i * 3 % 8 - 2, -3);
            icon.FindBelow("ring", inactive: true)!.Get<UiSprite>()!.Fill = (i + 1) / 8f;
        }
    }
}

using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>All that stands over buildings and heads and tells what they are doing or wish for.</summary>
public sealed class SpeechScene : TestScene
{
    protected override void Build()
    {
        TownScene.OpenLawn();
        foreach (var (i, alias) in Assets.Aliases<SceneObject>()
            .Where(alias => alias.StartsWith("Sprites/", StringComparison.Ordinal) && !alias.Contains("/parts/", StringComparison.Ordinal)
                && !alias.Contains("_reward", StringComparison.Ordinal))
            .Index())
        {
            Blueprint.Create(alias).Transform.LocalPosition = new Vector3(i % 14 * 1.85f - 12, 6.8f - i / 14 * 2.1f, -3);
        }
    }
}

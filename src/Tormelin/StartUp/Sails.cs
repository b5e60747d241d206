using Engine;

namespace Tormelin;

/// <summary>The windmill's sails, which turn picture by picture.</summary>
internal sealed class Sails : SceneScript
{
    private const float PicturesPerSecond = 6;

    private readonly AtlasSprite[] pictures = [.. Enumerable.Range(0, 8).Select(i => UiSkin.Picture($"sails-{i}", "world"))];

    protected override void OnUpdate() => Object.Get<SpriteRenderer>()!.Picture = pictures[(int)(Time.Now * PicturesPerSecond) % pictures.Length];
}

using System.Numerics;

namespace Tormelin;

/// <summary>Lets pictures come out of their haze while the mist moves over.</summary>
internal sealed class Unveiling : SceneScript
{
    private readonly Dictionary<SpriteRenderer, (Vector2 From, Vector2 To, double Since)> parts = [];

    public void Add(SpriteRenderer part, Vector2 haze) => parts[part] = (part.Haze, haze, Time.Now);

    protected override void OnUpdate()
    {
        foreach (var (part, (from, to, since)) in parts)
        {
            float passed = Math.Min(1, (float)(Time.Now - since) / Fading.Seconds);
            part.Haze = Vector2.Lerp(from, to, Coast.Ease(passed));
            if (passed == 1)
                parts.Remove(part);
        }
    }
}

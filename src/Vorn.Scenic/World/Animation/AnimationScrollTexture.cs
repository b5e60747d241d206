using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Lets the texture of its object flow.</summary>
public sealed class AnimationScrollTexture : SceneScript
{
    /// <summary>Widths and heights of the texture per second.</summary>
    public float SpeedX, SpeedY;

    protected override void OnUpdate() => Object.Get<MeshRenderer>()!.Material.Offset = new Vector2(-SpeedX, -SpeedY) * (float)Time.Now;
}

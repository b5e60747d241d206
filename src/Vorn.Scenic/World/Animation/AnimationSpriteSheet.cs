using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Shows the pictures of a sheet one after the other, row by row from the top.</summary>
public sealed class AnimationSpriteSheet : SceneScript
{
    /// <summary>Columns and rows.</summary>
    public int UVX = 4, UVY = 2;

    /// <summary>Pictures per second.</summary>
    public float FPS = 24;

    protected override void OnUpdate()
    {
        int picture = (int)(Time.Now * FPS) % (UVX * UVY);
        var size = new Vector2(1f / UVX, 1f / UVY);
        var material = Object.Get<MeshRenderer>()!.Material;
        material.Scale = size;
        material.Offset = new Vector2(size.X * (picture % UVX), 1 - (size.Y * ((picture / UVX) + 1)));
    }
}

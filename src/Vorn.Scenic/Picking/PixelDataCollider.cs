using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Picked only where its picture has something to see: the outline is known row by row.</summary>
public sealed class PixelDataCollider : ScenicColliderBase
{
    /// <summary>From the lowest row up: where its visible part begins and ends.</summary>
    public Vector2[] Pixels = [];

    /// <summary>The lower left corner in the measure of the rows.</summary>
    public Vector2 UVMin = Vector2.Zero;

    public Vector2 UVMax = Vector2.One;

    public override Box Bounds => Object.Get<Renderer>()?.Bounds ?? default;

    /// <summary>Whether something can be seen at this point of the picture.</summary>
    public bool HasUVCoords(float u, float v)
    {
        if (Pixels.Length == 0 || v < UVMin.Y || v > UVMax.Y || u < UVMin.X || u > UVMax.X)
            return false;

        var row = Pixels[Math.Clamp((int)((v - UVMin.Y) / ((UVMax.Y - UVMin.Y) / Pixels.Length)), 0, Pixels.Length - 1)];
        return row.X < u && u < row.Y;
    }

    protected override bool Hit(Ray ray, out float distance)
    {
        distance = 0;
        if (Object.Get<Renderer>()?.Bounds is not { } box || !box.Hit(ray, out distance))
            return false;

        // In the object's own space, so that a mirrored picture has a mirrored outline.
        var point = (Transform.ToLocal(ray.At(distance)) - Transform.ToLocal(box.Center)) * Vector3.Abs(Transform.WorldScale) / box.Size;
        var uv = UVMin + ((UVMax - UVMin) * Vector2.Clamp(new Vector2(point.X, point.Y) + new Vector2(0.5f), Vector2.Zero, Vector2.One));
        return HasUVCoords(uv.X, uv.Y);
    }
}

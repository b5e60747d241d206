namespace Common.Math;

/// <summary>
/// Projects the playfield's space (X and Z on the ground, Y the height) to the screen and back. On the screen Y points
/// up; the third component carries the height on, it is no drawing depth.
/// </summary>
public sealed class IsometricTransformation(float ratio, float scale)
{
    private readonly float invertScale = 1 / scale;

    public IsometricTransformation()
        : this(2, 1)
    {
    }

    public float Ratio => ratio;

    public float Scale => scale;

    public Vector3F SpaceToScreen(Vector3F point) => new(
        (point.X + point.Z) * scale,
        scale * (point.Y + ((point.Z - point.X) / ratio)),
        point.Y * scale);

    /// <summary>
    /// Undoes the projection of points on the ground. For the tile under a finger pass a third component of 0 and take
    /// X and Z.
    /// </summary>
    public Vector3F ScreenToSpace(Vector3F point)
    {
        float t = (point.X - (point.Y * ratio)) * 0.5f;
        return new(invertScale * t, point.Z * invertScale, invertScale * (point.X - t));
    }
}

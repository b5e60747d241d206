using System.Numerics;

namespace Vorn.Scenic;

/// <summary>A cloud that drifts over the land with its shadow. It fades as the player looks from farther away.</summary>
public sealed class EnvironmentCloudBehaviour : SceneScript
{
    private const float NoticedZoom = 0.1f;

    // Each cloud begins elsewhere.
    private static int cloudId;

    /// <summary>In units of the world per second; the later a cloud was made, the nearer it is to the second value.</summary>
    public Vector2 RandomMoveSpeed = new(0.3f, 0.6f);

    public Vector2 RandomScale = Vector2.One;

    /// <summary>0 to 1.</summary>
    public float ShadowAlpha = 0.5f;

    /// <summary>At the first of the camera's sizes, and at the second.</summary>
    public float CloudsMaxAlpha = 1, CloudsMinAlpha;

    public Vector2 CameraSizeRange = new(8, 16);

    /// <summary>The band of the world in which clouds drift, from left to right.</summary>
    public Vector2 PositionMin, PositionMax;

    public SpriteRenderer DisplayObjectCloud = null!, DisplayObjectShadow = null!;

    private float moveSpeed, lastCameraSize;

    protected override void OnStart()
    {
        float part = cloudId++ * 0.5f;
        DisplayObjectShadow.Alpha = ShadowAlpha;
        Transform.LocalScale = new Vector3(float.Lerp(RandomScale.X, RandomScale.Y, part));
        moveSpeed = float.Lerp(RandomMoveSpeed.X, RandomMoveSpeed.Y, part);
        UpdateAlpha();
        var band = PositionMax - PositionMin;
        Transform.Position = new Vector3(
            PositionMin.X + (MathF.Pow(part, 1.4f) * band.X * 0.7f), PositionMin.Y + (MathF.Pow(part, 1.2f) * band.Y),
            Transform.Position.Z);
    }

    protected override void OnUpdate()
    {
        var place = Transform.Position;
        place.X += moveSpeed * Time.Delta;
        if (place.X > PositionMax.X)
            place.X = PositionMin.X;
        Transform.Position = place;
        if (Camera.Main is { } camera && MathF.Abs(camera.Size - lastCameraSize) > NoticedZoom)
            UpdateAlpha();
    }

    private void UpdateAlpha()
    {
        lastCameraSize = Camera.Main?.Size ?? CameraSizeRange.Y;
        float span = CameraSizeRange.Y - CameraSizeRange.X;
        float nearness = Math.Clamp(CameraSizeRange.Y - lastCameraSize, 0, span) / span;
        DisplayObjectCloud.Alpha = float.Lerp(CloudsMinAlpha, CloudsMaxAlpha, nearness);
    }
}

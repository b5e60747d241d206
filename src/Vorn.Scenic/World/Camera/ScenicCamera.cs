using System.Numerics;

namespace Vorn.Scenic;

/// <summary>The camera over the playfield, within its limits.</summary>
public sealed class ScenicCamera
{
    private const float NoOverride = -1;

    private float overrideMinOrthographicSizeValue = NoOverride;

    public ScenicCamera(Camera model, IScenicCameraConstraint? constraint, float minOrthographicSize, float maxOrthographicSize)
    {
        (Model, Constraint, MinOrthographicSize, MaxOrthographicSize) = (model, constraint, minOrthographicSize, maxOrthographicSize);
        Model.Size = maxOrthographicSize;
    }

    public Camera Model { get; }

    public IScenicCameraConstraint? Constraint { get; set; }

    public float MinOrthographicSize { get; private set; }

    public float MaxOrthographicSize { get; private set; }

    /// <summary>In the world; it moves no further than the constraint lets it.</summary>
    public Vector3 Position
    {
        get => Model.Transform.Position;
        set => Move(value);
    }

    /// <summary>Half the visible height.</summary>
    public float OrthographicSize
    {
        get => Model.Size;
        set
        {
            float min = overrideMinOrthographicSizeValue > NoOverride ? overrideMinOrthographicSizeValue : MinOrthographicSize;
            Model.Size = Math.Min(Math.Max(value, min), MaxOrthographicSize);
            Move(Model.Transform.Position);
        }
    }

    public float NearClipPlane { get => Model.Near; set => Model.Near = value; }

    public float FarClipPlane { get => Model.Far; set => Model.Far = value; }

    /// <summary>One bit for each layer that it shows.</summary>
    public int CullingMask { get => Model.Mask; set => Model.Mask = value; }

    public void ChangeOrthographicSizes(float min, float max)
    {
        (MinOrthographicSize, MaxOrthographicSize) = (min, max);
        OrthographicSize = Model.Size;
    }

    /// <summary>Lets it come nearer than usual.</summary>
    public void OverrideOrthographicSize(float size) => overrideMinOrthographicSizeValue = size;

    public void ResetOverrideOrthographicSize() => overrideMinOrthographicSizeValue = NoOverride;

    public Ray ScreenPointToRay(Vector3 point) => Model.ScreenToRay(point);

    public Vector3 ScreenToWorldPoint(Vector3 point) => Model.ScreenToWorld(point);

    public Ray ViewportPointToRay(Vector3 point) => Model.ViewportToRay(point);

    public Vector3 ViewportToWorldPoint(Vector3 point) => Model.ViewportToWorld(point);

    public Vector3 WorldToScreenPoint(Vector3 point) => Model.WorldToScreen(point);

    public Vector3 WorldToViewportPoint(Vector3 point) => Model.WorldToViewport(point);

    private void Move(Vector3 position) => Model.Transform.Position = Constraint?.GetConstraintPosition(this, position) ?? position;
}

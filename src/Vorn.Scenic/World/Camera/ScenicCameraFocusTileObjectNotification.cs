using Common.Math;

namespace Vorn.Scenic;

/// <summary>The camera glides to a tile object.</summary>
public sealed class ScenicCameraFocusTileObjectNotification : CustomViewNotification<ScenicCameraFocusTileObjectNotification>
{
    public required TileObjectItem TileObjectItem;

    /// <summary>In the world.</summary>
    public Vector3F Offset;

    /// <summary>In seconds.</summary>
    public float Duration;

    // Given by those who ask, but the camera keeps its distance.
    public float ZoomFactor;

    public bool UseZoom;
}

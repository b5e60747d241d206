using Common.Math;

namespace Vorn.Scenic;

/// <summary>Shows an icon over an item until it is removed. It replaces the one with the same id.</summary>
public sealed class ScenicIngameIconSetNotification : CustomViewNotification<ScenicIngameIconSetNotification>
{
    public required RootItem Item;

    public ViewCustomDataSet? Data;

    public required string Asset;

    /// <summary>Each item has one icon for each id, and one without.</summary>
    public string? IconId;

    public Vector3F Offset;

    public Vector3F Alignment = IngameIconAlignment.CenteredTopFront;
}

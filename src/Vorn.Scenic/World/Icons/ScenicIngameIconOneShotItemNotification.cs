using Common.Math;

namespace Vorn.Scenic;

/// <summary>Shows an icon over an item. It goes by itself.</summary>
public sealed class ScenicIngameIconOneShotItemNotification : CustomViewNotification<ScenicIngameIconOneShotItemNotification>
{
    public required RootItem Item;

    public ViewCustomDataSet? Data;

    public required string Asset;

    public string? IconId;

    public Vector3F Offset;

    public Vector3F Alignment = IngameIconAlignment.CenteredTopFront;
}

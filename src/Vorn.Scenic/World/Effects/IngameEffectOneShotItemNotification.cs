using Common.Math;

namespace Vorn.Scenic;

/// <summary>Plays an effect over an item.</summary>
public sealed class IngameEffectOneShotItemNotification : CustomViewNotification<IngameEffectOneShotItemNotification>
{
    public required RootItem? ParentItem;

    public ViewCustomDataSet? Data;

    public required string Asset;

    public string? Id;

    public Vector3F Offset;

    public Vector3F Alignment = IngameIconAlignment.CenteredTopFront;
}

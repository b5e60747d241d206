using Common.Math;

namespace Vorn.Scenic;

/// <summary>Shows an icon anywhere on the playfield. It goes by itself.</summary>
public sealed class ScenicIngameIconOneShotNotification : CustomViewNotification<ScenicIngameIconOneShotNotification>
{
    public required Vector3F Position;

    public Vector3F Alignment = IngameIconAlignment.CenteredTopFront;

    public ViewCustomDataSet? Data;

    public required string Asset;

    /// <summary>Its text.</summary>
    public string Content = "";
}

using Common.Math;

namespace Tormelin;

/// <summary>Lays out what a new land brings: over its middle, each label <paramref name="offset"/> from the one before.</summary>
public sealed class ScenicPlayfieldRewardSvgViewComponent(string asset, Vector3F offset)
{
    public IEnumerable<PlayfieldReward> GetRewardsData(PlayfieldZoneItem zone, IEnumerable<RewardDefinition.RewardStruct> rewards)
    {
        var area = zone.Definition.Area;
        var middle = new Vector3F((area.MinX + area.MaxX) / 2f, 0, (area.MinZ + area.MaxZ) / 2f);
        return rewards.Select((reward, i) => new PlayfieldReward(
            middle + (offset * i), asset, FormattableString.Invariant($"{reward.TotalAmount} {{{reward.Definition.Asset}}}")));
    }
}

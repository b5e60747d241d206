namespace Vorn.Model;

/// <summary>A part of the playfield that the player can unlock.</summary>
public sealed partial class PlayfieldZoneDefinition : RootDefinition
{
    // Notes of the content; the outline alone decides where the zone lies.
    [Property("P21")] public int ZoneStartX;
    [Property("P22")] public int ZoneStartZ;
    [Property("P23")] public int ZoneEndX;
    [Property("P24")] public int ZoneEndZ;

    /// <summary>The outline as SVG path data in tiles; the path's y is the playfield's z.</summary>
    [Property("P145")] public string SvgPathData = "";
    [Property("P159"), RefersTo(typeof(RewardDefinition))] public uint[] UnlockRewardsIds = [];

    public ImmutableArray<RewardDefinition> UnlockRewards => Resolve(ref field, UnlockRewardsIds);

    /// <summary>The definitions of all zones that the player has unlocked.</summary>
    public static IEnumerable<PlayfieldZoneDefinition> GetOwningZonesDefinitions(ItemManager itemManager) =>
        itemManager.PlayfieldZones.GetSnapshot().Select(zone => zone.Definition);

    public static IEnumerable<PlayfieldZoneDefinition> GetNotOwningZonesDefinitions(ItemManager itemManager) =>
        itemManager.Definitions.PlayfieldZones.Entries.Except(GetOwningZonesDefinitions(itemManager));

    public bool IsPointInsideZone(int x, int z) => Area.Contains(x, z);
}

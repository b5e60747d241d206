namespace Tormelin.Scenes;

/// <param name="Picture">An illustration, or a tile object and its level.</param>
/// <param name="Good">Icon of what it brings.</param>
/// <param name="Currency">"coin" or "gem", or "star" for a level that the player has yet to reach.</param>
internal sealed record Offer(string Name, string Picture, string Good, string Time, int Price, string Currency = "coin", bool IsNew = false)
{
    /// <summary>By the tabs of the market.</summary>
    public static readonly Offer[][] Tabs =
    [
        [
            new("Cottage", "cottage01_level1", "smile", "+4", 300), new("Row House", "rowhouse01_level1", "smile", "+9", 900),
            new("Garden House", "gardenhouse01_level1", "smile", "+12", 1400),
            new("Captain's House", "captainhouse01_level1", "smile", "+16", 2600),
            new("Reed Cottage", "reed_cottage01_level1", "smile", "+20", 60, "gem"),
            new("Manor", "manor01_level1", "smile", "+35", 18, "star"),
        ],
        [
            new("Bakery", "bakery", "bread", "4 min", 1200), new("Windmill", "windmill", "flour", "10 min", 2500, IsNew: true),
            new("Dairy", "dairy", "milk", "8 min", 3800), new("Beehives", "beehive", "honey", "30 min", 45, "gem"),
            new("Weaver", "weaver", "cloth", "15 min", 5200), new("Wishing Well", "well", "gift", "1 day", 120, "gem"),
            new("Lamp Maker", "lamp", "bolt", "20 min", 7400), new("Cider Press", "tree", "apple", "45 min", 20, "star"),
            new("Smithy", "smithy01_level1", "iron", "1 hour", 22, "star"),
            new("Pottery", "pottery01_level1", "stone", "2 hours", 24, "star"),
            new("Chandler", "chandler01_level1", "honey", "3 hours", 26, "star"),
            new("Kitchen", "kitchen01_level1", "potion", "4 hours", 28, "star"),
        ],
        [
            new("Farm", "farm01_level1", "wheat", "5 min", 400), new("Orchard", "orchard01_level1", "apple", "20 min", 1100),
            new("Hen Yard", "henyard01_level1", "egg", "15 min", 1600), new("Cow Meadow", "cowmeadow01_level1", "milk", "40 min", 3200),
            new("Sheepfold", "sheepfold01_level1", "cloth", "1 hour", 4800),
            new("Fish Pond", "fishpond01_level1", "gift", "2 hours", 80, "gem"),
        ],
        [
            new("Fountain", "fountain01_level1", "heart", "+8", 1500), new("Rose Arch", "rosearch01_level1", "heart", "+5", 700),
            new("Sundial", "sundial01_level1", "heart", "+4", 450), new("Flower Bed", "flowerbed", "heart", "+2", 120),
            new("Bench", "bench01_level1", "heart", "+1", 80),
            new("Bandstand", "bandstand01_level1", "heart", "+15", 90, "gem", IsNew: true),
        ],
        [
            new("Whale Fountain", "whalefountain01_level1", "crown", "once", 240, "gem"),
            new("Sky Garden", "skygarden01_level1", "crown", "once", 320, "gem"),
            new("Orrery", "orrery01_level1", "crown", "once", 400, "gem"),
            new("Singing Shell", "singingshell01_level1", "crown", "once", 16, "star"),
        ],
    ];
}

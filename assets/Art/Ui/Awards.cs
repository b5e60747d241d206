/*
 * Composes the pictures of achievements and quest chapters on demand. All maps each name to a
 * delegate; achievement entries go through Badge and chapter entries through Book, and both ask
 * Find for the emblem in the middle. Nothing is looked up or composed until a delegate is called,
 * and each call starts a new Figure.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Badges of achievements, and the chapters of the quest book.</summary>
internal static class Awards
{
    /// <summary>
    /// Entries are set through the indexer, so a key written twice keeps the later entry without an
    /// error. A misspelt emblem name surfaces only when its delegate runs, not when this table is
    /// built.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["achievement_warm_oven"] = () => Badge(Orange, "bread"),
        ["achievement_landlord"] = () => Badge(Red.Dark(.2f), "coin"),
        ["achievement_cartographer"] = () => Badge(Blue, "map"),
        ["achievement_griffins_friend"] = () => Badge(Purple, "griffin"),
        ["achievement_good_ear"] = () => Badge(Pink, "chat"),
        ["achievement_master_builder"] = () => Badge(Red, "build"),
        ["achievement_collect-xp"] = () => Badge(Purple, "star"),
        ["achievement_green_thumb"] = () => Badge(Moss, "carrot"),
        ["achievement_long_table"] = () => Badge(Teal, "soup"),
        ["achievement_golden_handshake"] = () => Badge(Blue, "hand"),
        ["achievement_tidy_lawn"] = () => Badge(Green, "tree"),
        ["achievement_second_thoughts"] = () => Badge(Orange, "move"),
        ["achievement_handy"] = () => Badge(Blue, "hammer"),
        ["achievement_higher_up"] = () => Badge(Red, "arrow", -90),
        ["achievement_bird_whisperer"] = () => Badge(Pink, "bird"),
        ["achievement_dragon_aunt"] = () => Badge(Teal, "pearls"),
        ["achievement_beachcomber"] = () => Badge(Blue, "gems_emerald"),
        ["achievement_well_wisher"] = () => Badge(Purple, "well"),
        ["achievement_patron"] = () => Badge(Red, "joy"),
        ["achievement_clothmaker"] = () => Badge(Green, "cloth"),
        ["achievement_lights_on"] = () => Badge(Purple.Dark(.25f), "lantern"),
        ["category_quest_tutorial"] = () => Book(Purple, "key"),
        ["category_quest_lane"] = () => Book(Orange, "bread"),
        ["category_quest_seal"] = () => Book(Red, "land_certificate_fake"),
        ["category_quest_stars"] = () => Book(Blue.Dark(.3f), "star"),
        ["category_quest_moss"] = () => Book(Moss, "mushroom"),
        ["category_quest_bell"] = () => Book(Teal, "bell"),
        ["category_quest_nimbo"] = () => Book(Blue, "quest_nimbo"),
        ["category_quest_windows"] = () => Book(Wood, "window_lit"),
        ["category_quest_campaign"] = () => Book(Pink, "lighthouse"),
    };

    /// <summary>
    /// An inner figure shifts the emblem by -64 both ways, which brings its point (64, 64) to the
    /// origin; that origin is then set on (64, 56), the centre of the disc. So the emblem can be
    /// scaled and turned, as the arrow is by -90, and stay centred.
    /// </summary>
    private static Figure Badge(SKColor color, string emblem, float angle = 0) => new Figure()
        .Solid(Poly(3, 34, 78, 12, 116, 32, 113, 46, 126, 62, 88), color.Dark(.2f), 4).Solid(Poly(3, 94, 78, 116, 116, 96, 113, 82, 126, 66, 88), color.Dark(.2f), 4)
        .Solid(Star(64, 56, 56, 50, 16, 5), Gold, 6).Solid(Circle(64, 56, 42), color, -5)
        .Add(new Figure().Add(Find(emblem), -64, -64), 64, 56, .56f, angle);

    /// <summary>
    /// The layers go from back cover to pages to front cover. Here the emblem is placed by its
    /// corner: one 128 wide, at .52, runs from x = 36 to about 103, between the spine line at 29
    /// and the cover's edge at 108.
    /// </summary>
    public static Figure Book(SKColor cover, string emblem) => new Figure()
        .Solid("M22 18H96Q108 18 108 30V108Q108 117 99 117H30Q16 117 16 103V26Q16 18 22 18Z", cover.Dark(.2f), 5)
        .Solid(Box(24, 96, 84, 15, 5), Cream, 3).Line("M28 102H106M28 107H106", 1.5f, Tan.Dark(.2f))
        .Solid("M24 10H98Q108 10 108 20V97H30Q18 97 16 106V18Q16 10 24 10Z", cover, 7).Line("M29 12V96", 3, cover.Dark(.4f))
        .Add(Find(emblem), 36, 20, .52f);

    /// <summary>
    /// An icon wins over a picture of the same name; a name in neither table throws at the second
    /// lookup.
    /// </summary>
    private static Figure Find(string name) => (Icons.All.GetValueOrDefault(name) ?? Pictures.All[name])();
}

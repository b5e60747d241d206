/*
 * Composes small round scenes from pictures that exist elsewhere. Each entry begins with Day or
 * Night, which paint sky, lights and hills on the disc from Round, and then adds pictures from
 * Icons.All or, through Find, from Pictures.All. What is added later stands in front.
 */
using SkiaSharp;
using static UiArt.Palette;
using static UiArt.Shapes;

namespace UiArt;

/// <summary>Round pictures for the heads of windows: something large before a bit of Tormelin.</summary>
internal static class Scenes
{
    /// <summary>
    /// The look-ups sit inside the functions, so they happen when a scene is built and not while
    /// this table is filled. A name missing from Icons.All or Pictures.All therefore shows up only
    /// then, as an exception.
    /// </summary>
    public static readonly Dictionary<string, Func<Figure>> All = new()
    {
        ["scene_welcome"] = () => Day().Add(Find("castle"), 20, 14, .68f).Add(Icons.All["key"](), 70, 76, .42f),
        ["scene_market"] = () => Day().Add(Icons.All["shop"](), 20, 24, .7f).Add(Find("quest_zanetta"), 62, 60, .5f),
        ["scene_well"] = () => Night().Add(Find("well"), 20, 22, .7f).Add(Icons.All["wheel_coin"](), 78, 76, .36f),
        ["scene_post"] = () => Day().Add(Icons.All["griffin_post"](), 58, 54, .52f).Add(Find("quest_rufo"), 2, 12, .76f),
        ["scene_quests"] = () => Day().Add(Icons.All["quests"](), 32, 30, .66f).Add(Find("quest_bertolin"), -2, 46, .6f),
        ["scene_awards"] = () => Day().Add(Icons.All["trophy"](), 24, 20, .64f).Add(Icons.All["level"](), 74, 66, .44f),
        ["scene_land"] = () => Day().Add(Icons.All["purchase_zone"](), 18, 16, .7f).Add(Find("quest_nimbo"), 64, 72, .42f),
        ["scene_store"] = () => Day().Add(Icons.All["category_supplies"](), 56, 42, .6f).Add(Icons.All["inventory"](), 6, 44, .6f),
        ["scene_cinema"] = () => Night().Add(Icons.All["video"](), 24, 18, .64f).Add(Icons.All["lantern"](), 78, 56, .5f),
        ["scene_news"] = () => Day().Add(Icons.All["newspaper"](), 42, 30, .66f).Add(Find("quest_nico"), -2, 48, .58f),
        ["scene_neighbours"] = () => Day().Add(Icons.All["build"](), 8, 18, .56f).Add(Icons.All["build"](), 62, 18, .5f).Add(Icons.All["friends"](), 32, 54, .56f),
        ["scene_backup"] = () => Day().Add(Find("castle"), 18, 16, .68f).Add(Icons.All["save"](), 62, 66, .52f),
        ["scene_moving"] = () => Day().Add(Find("castle"), 27, 6, .62f).Add(Countryside.Wagon()),
        ["scene_birds"] = () => Day().Add(Find("tree"), 24, 8, .7f).Add(Icons.All["bird_robin"](), 2, 58, .42f).Add(Icons.All["bird_tit"](), 72, 64, .4f),
        ["scene_goodnight"] = () => Night().Add(Find("window_lit"), 14, 30, .56f).Add(Find("quest_nimbo"), 54, 48, .58f),
    };

    /// <summary>
    /// The three circles of the cloud are joined into one path, so their overlaps don't show in the
    /// half-clear white.
    /// </summary>
    private static Figure Day() => Round(Blue.Light(.35f)).Mark(Circle(98, 30, 11), Gold.Light(.4f))
        .Mark(Circle(32, 30, 8).Plus(Circle(42, 26, 10)).Plus(Circle(54, 30, 8)), White.Fade(.85f)).Mark(Hills(), Green);

    /// <summary>
    /// The moon becomes a crescent because a second disc in the colour of the sky, shifted by 6 and
    /// -4, covers part of it. Both uses of Blue.Dark(.5f) must change together.
    /// </summary>
    private static Figure Night() => Round(Blue.Dark(.5f)).Mark(Circle(96, 32, 12), Gold.Light(.6f)).Mark(Circle(102, 28, 11), Blue.Dark(.5f))
        .Mark(Star(30, 30, 5, 2.5f, soft: 1), Cream).Mark(Star(56, 22, 4, 2, soft: 1), Cream).Mark(Hills(), Moss.Dark(.2f));

    /// <summary>
    /// Radius 62 against 54 leaves a golden rim of 8.
    /// </summary>
    private static Figure Round(SKColor sky) => new Figure().Solid(Circle(64, 64, 62), Gold, 5).Solid(Circle(64, 64, 54), sky, -5);

    private static SKPath Hills() => Svg("M0 96Q30 66 64 84Q96 68 128 92V128H0Z");

    /// <summary>
    /// Runs the picture's function at each call.
    /// </summary>
    private static Figure Find(string name) => Pictures.All[name]();
}

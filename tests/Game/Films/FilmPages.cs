namespace Tormelin.Tests;

internal sealed class FilmPages : IPages
{
    public const string Film = "popup_film", Button = "hud_promo_video_ad", Cinema = "popup_cinema_overview";
    public const string Booster = "popup_video_harvest_reward_boost", BoosterButton = "hud_video_harvest_reward_boost";
    public const string BuildingSite = "popup_info_construction_monster";

    public static readonly GameSetup WithHurry = new() { Configuration = "[plugins]\nironsource.boostplacement = \"Building\"" };
    public static readonly GameSetup Saturday = new() { Date = new(2026, 1, 3, 12, 0, 0, TimeSpan.Zero) };
    public static readonly GameSetup WithCinema = new() { Configuration = "[plugins]\ngan.enabled = yes\ngan.country = \"DE\"" };

    public IEnumerable<Page> Pages =>
    [
        new(Button, OpenCinema),
        new(Film, game =>
        {
            OpenCinema(game);
            game.Window(Button).Click("button");
        }),
        new(BoosterButton, game => game.SetStock("level", 6)) { Setup = Saturday },
        new(BoosterButton + "-running", game => OpenBooster(game, 25).Click("start")) { Setup = Saturday },
        new(Booster, game => OpenBooster(game, 25)) { Setup = Saturday },
        new(Booster + "-full", game =>
        {
            OpenBooster(game, 75).Click("watch");
            Watch(game);
        }) { Setup = Saturday },
        new(BuildingSite + "-film", game => OpenBuildingSite(game)) { Setup = WithHurry },
        new("hud_video_ad", _ => { }) { Setup = WithCinema },
        new(Cinema, game => OpenOverview(game, "{\"vs\":1}")) { Setup = WithCinema },
        new(Cinema + "-reward", game => OpenOverview(game, "{\"vs\":2}")) { Setup = WithCinema },
        new(Cinema + "-resting", game => OpenOverview(game, $"{{\"ivft\":{game.Now.AddSeconds(45).UtcTicks}}}")) { Setup = WithCinema },
    ];

    /// <summary>Reaches the level of the film button, and the next look at it.</summary>
    public static void OpenCinema(HeadlessGame game)
    {
        game.SetStock("level", 4);
        Pass(game, 5);
    }

    public static WindowPart OpenBooster(HeadlessGame game, int points)
    {
        game.SetStock("level", 6);
        game.SetStock("boost_points", points);
        game.Window(BoosterButton).Click("button");
        return game.Window(Booster);
    }

    public static WindowPart OpenOverview(HeadlessGame game, string stored)
    {
        Preferences.Set("_VAVS", stored);
        game.Window("hud_video_ad").Click("button");
        return game.Window(Cinema);
    }

    public static TileObjectItem OpenBuildingSite(HeadlessGame game)
    {
        var nest = TileObjectPages.Rich(game).Build("dragonnest01");
        TileObjectPages.Open(game, nest);
        return nest;
    }

    /// <summary>Sits through the film that is opening.</summary>
    public static void Watch(HeadlessGame game)
    {
        game.RunUntil(() => game.IsOpen(Film));
        Pass(game, DialogueFilm.Seconds + 0.5);
        Assert.That(game.IsOpen(Film), Is.False);
        game.Run(0.2);
    }

    /// <summary>In long frames.</summary>
    public static void Pass(HeadlessGame game, double seconds)
    {
        for (double passed = 0; passed < seconds; passed += 0.1)
            game.Step(0.1f);
    }
}

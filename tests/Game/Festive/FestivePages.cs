using System.Numerics;

namespace Tormelin.Tests;

internal sealed class FestivePages : IPages
{
    public const string Bundle = "popup_promotion_bundle02", StarterPack = "hud_promo_starterpack";

    /// <summary>Each with its icon, its window, a day on which it runs, and how many offers a player of level 14 sees.</summary>
    public static readonly Festival[] Festivals =
    [
        new("snow_days", "snow_days01", "snow_days01", 12, 10, 0),
        new("gundo", "resourcesbundle02", "resourcesbundle02", 2, 7, 3),
        new("coin_day", "sc_package13", "single_softcurrency01", 2, 15, 1),
        new("gem_day", "hc_package13", "single_hardcurrency01", 2, 26, 1),
        new("helping_basket", "certificates_package01", "single_package02", 4, 10, 1),
        new("summer_lawn", "summer_lawn01", "summer_lawn01", 6, 1, 6),
        new("lantern_night", "lantern_night01", "lantern_night01", 10, 25, 2),
        new("lighthouse_days", "lighthouse01", "lighthouse01", 3, 10, 0),
    ];

    public IEnumerable<Page> Pages =>
    [
        new(StarterPack, ShopPages.UnlockSupplies),
        new(Bundle, _ => { }) { Setup = new() { Day = 0, OffersBundle = true, KeepsGreetings = true } },
        Outside("gundo", _ => Playfield.ToWorld(-3, -11)),
        Outside("lighthouse_days", _ => new(33, 8, 0)),
        Outside("lantern_night", game =>
        {
            game.SetStock("coins", 600);
            var arch = game.Build("lantern_arch01");
            game.Skip(TimeSpan.FromSeconds(30));
            return Playfield.Middle(arch.PositionTileX, arch.PositionTileZ);
        }),
        new("popup_quiet_sunday01", game => OpenAs(game, "gundo", "quiet_sunday01")),
        new("popup_quiet_sunday01_teaser", game => OpenAs(game, "snow_days", "quiet_sunday01")),
        new("popup_single_package01", game => OpenAs(game, "gem_day", "single_package01")) { Setup = Find("gem_day").Setup },
        new("popup_single_package01_teaser", game => OpenAs(game, "snow_days", "single_package01")),
        .. Festivals.SelectMany(PagesOf),
    ];

    public static Festival Find(string name) => Festivals.Single(festival => festival.Name == name);

    /// <summary>A new castle on the day of a festival, at a level that may take part in all.</summary>
    public static HeadlessGame Start(string festival)
    {
        var game = HeadlessGame.Start(Find(festival).Setup);
        Grow(game);
        return game;
    }

    public static void Grow(HeadlessGame game) => game.SetStock("level", 14);

    public static WindowPart Open(HeadlessGame game, Festival festival)
    {
        game.Window(festival.Icon).Click("button");
        return game.Window(festival.Offers > 0 ? festival.Window : festival.Teaser);
    }

    /// <summary>What a festival brings to the island.</summary>
    private static Page Outside(string festival, Func<HeadlessGame, Vector3> prepare) => new($"hud_base-{festival}", game =>
    {
        Grow(game);
        game.Restart();
        game.LookAt(prepare(game));
    })
    {
        Setup = Find(festival).Setup,
    };

    private static IEnumerable<Page> PagesOf(Festival festival) =>
    [
        new(festival.Icon, Grow) { Setup = festival.Setup },
        new(festival.Offers > 0 ? festival.Window : festival.Teaser, game =>
        {
            Grow(game);
            Open(game, festival);
        })
        {
            Setup = festival.Setup,
        },
        // No day leads to its other form at present: in the first week of January, Gundo has offers and the snow days have none.
        new(festival.Offers > 0 ? festival.Teaser : festival.Window,
            game => OpenAs(game, festival.Offers > 0 ? "snow_days" : "gundo", festival.WindowAsset)),
    ];

    private static void OpenAs(HeadlessGame game, string campaign, string? asset)
    {
        var begun = game.Listen<CampaignBecameActiveNotification>();
        Grow(game);
        game.RunUntil(() => Item() != null);
        game.Send(new CampaignOpenNotification { Campaign = Item(), CustomAsset = asset });

        CampaignItem? Item() => begun.Find(it => it.Campaign.Definition.Name == campaign)?.Campaign;
    }

    internal sealed record Festival(string Name, string Asset, string WindowAsset, int Month, int Day, int Offers)
    {
        public string Icon => $"hud_promo_{Asset}";

        public string Window => $"popup_{WindowAsset}";

        public string Teaser => $"{Window}_teaser";

        public GameSetup Setup => new() { Date = new(2026, Month, Day, 12, 0, 0, default) };
    }
}

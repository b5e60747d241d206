namespace Tormelin.Tests;

internal sealed class PlacingPages : IPages
{
    public const string Tool = "hud_move_interact", Buttons = "hud_move_interact_functions";

    public IEnumerable<Page> Pages =>
    [
        new(Tool, StartTool),
        new(Buttons, game => Buy(game, "cottage01")),
        new(Buttons + "-lifted", game =>
        {
            StartTool(game);
            game.Tap(game.Building("farm01"));
        }),
        new(Buttons + "-again", BuyAndPlace) { Setup = new() { Day = 3 } },
        new(Buttons + "-full", BuyWithoutRoom),
        new("popup_prompt_requirement_zone", TapMeadow),
    ];

    public static void StartTool(HeadlessGame game)
    {
        game.Window("hud_base").Click("move/button");
        game.Window(Tool);
    }

    public static void Buy(HeadlessGame game, string thing)
    {
        game.Send(new ScenicTileObjectPlaceOfferEnableNotification());
        game.Send(new ScenicTileObjectPlaceOfferSetItemNotification { OfferItem = game.Offer("buy " + thing) });
    }

    public static void BuyAndPlace(HeadlessGame game)
    {
        game.SetStock("coins", 500);
        Buy(game, "bench01");
        game.Window(Buttons);
        game.Run(0.5);
        game.Window(Buttons).Click("apply");
        game.RunUntil(() => game.Window(Buttons).Has("hint_again"));
    }

    /// <summary>Fills the few wide places of the first land, as the first lessons may.</summary>
    public static void BuyWithoutRoom(HeadlessGame game)
    {
        TileObjectPages.Rich(game);
        var (pit, home) = (game.Definition<TileObjectDefinition>("sawpit01"), game.World.Playfields.First!);
        while (Enumerable.Range(0, 400).Any(i => pit.CheckIsTileObjectPlaceableAndCompleteInside(home, 20 - (i % 20), (i / 20) - 20)))
            game.Build("farm01");
        Buy(game, "sawpit01");
        Assert.That(game.Window(Buttons).Has("hint_full"));
    }

    public static void TapMeadow(HeadlessGame game)
    {
        var area = game.Definition<PlayfieldZoneDefinition>("dawn_meadow").Area;
        game.TapTile(area.MinX + 5, area.MinZ + 5);
    }
}

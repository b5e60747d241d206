namespace Tormelin.Tests;

internal sealed class TileObjectPages : IPages
{
    public IEnumerable<Page> Pages =>
    [
        new("popup_info_main_building", game => game.Tap(game.Building("castle01"))),
        new("popup_info_construction", game =>
        {
            var home = game.Build("cottage01");
            game.Run(0.5);
            game.Tap(home);
        }),
        Info("popup_info_birdcage_overview", "birdcage01"),
        Info("popup_info_construction_monster", "dragonnest01"),
        Info("popup_info_construction_plant", "carrotbed01"),
        Info("popup_info_crafting_construction", "bakery01"),
        Info("popup_info_crafting_idle", "bakery01"),
        Info("popup_info_crafting_idle_advanced", "bakery01/3"),
        Info("popup_info_crafting_production", "bakery01"),
        Info("popup_info_damaged", "cottage01"),
        Info("popup_info_destructing", "cottage01"),
        Info("popup_info_main_building_goblin", "moss_hall"),
        Info("popup_info_main_building_merchant", "merchant_house01"),
        Info("popup_info_main_construction", "castle01/2"),
        Info("popup_info_main_construction_goblin", "moss_hall"),
        Info("popup_info_main_construction_merchant", "merchant_house01"),
        Info("popup_info_plant_patch_overview", "patch01"),
        Info("popup_info_production", "farm01"),
        Info("popup_info_production_monster", "dragonnest01"),
        Info("popup_info_production_plant", "carrotbed01"),
        Info("popup_info_quest_idle", "star_ruin"),
        Info("popup_info_repairing", "cottage01"),
        Info("popup_info_upgrade_small", "moss_site"),
        Info("popup_info_upgrade_small_advanced", "light_foundation"),
    ];

    /// <summary>Opens the window as the building's tree does, for a building that need not stand on the island.</summary>
    private static Page Info(string window, string building) => new(window, game => game.Send(new ScenicOpenPopupTileObjectNotification
    {
        Identifier = "general",
        Asset = window,
        Item = ItemManager.CreateMemory<TileObjectItem>(game.Definition<TileObjectDefinition>(building))!,
        I18nPlaceholders = new()
        {
            ["title"] = "",
            ["message"] = game.Game.I18nManager.GetText("ui_popup_tileobject_quest_text_unfinished_default01"),
        },
    }));
}

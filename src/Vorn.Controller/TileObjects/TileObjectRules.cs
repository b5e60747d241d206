/*
 * Picks the rule tree of a tile object from its definition. The trees are built once, with the
 * controller, and Find only selects among them. Objects of one kind therefore share an instance,
 * and whatever a behaviour kept in a field would be shared by them too. Harvest buildings are told
 * apart by family alone, everything else by family and asset name.
 */
namespace Vorn.Controller;

/// <summary>Which rules a tile object follows: one tree serves all objects of its kind.</summary>
internal sealed class TileObjectRules(IController controller)
{
    private readonly DefaultProductionBehaviour production = new() { Controller = controller };
    private readonly DefaultIndustrialBehaviour industrial = new() { Controller = controller };
    private readonly DefaultSuperIndustrialBehaviour superIndustrial = new() { Controller = controller };
    private readonly DefaultCraftingBehaviour crafting = new() { Controller = controller };
    private readonly DefaultProductionDecayBehaviour productionDecay = new() { Controller = controller };
    private readonly DefaultMonsterBehaviour monster = new() { Controller = controller };
    private readonly DefaultMainBuildingBehaviour mainBuilding = new() { Controller = controller };
    private readonly EditableMainBuildingBehaviour editableMainBuilding = new() { Controller = controller };
    private readonly DefaultQuestBuildingBehaviour questBuilding = new() { Controller = controller };
    private readonly DefaultQuestBuildingStaticBehaviour questBuildingStatic = new() { Controller = controller };
    /// <summary>
    /// Serves decorations and basic streets, and also the main building asset merchant_house01.
    /// </summary>
    private readonly DefaultDecorationBehaviour decoration = new() { Controller = controller };
    /// <summary>
    /// Serves building sites and patches, and also the quest building asset birdcage01.
    /// </summary>
    private readonly DefaultBuildingSiteBehaviour buildingSite = new() { Controller = controller };
    private readonly DefaultBuildingSiteStaticBehaviour buildingSiteStatic = new() { Controller = controller };
    private readonly DefaultEnvironmentBehaviour environment = new() { Controller = controller };
    private readonly DefaultDungeonBuildingBehaviour dungeonBuilding = new() { Controller = controller };

    /// <summary>
    /// Null comes back only for a harvest building whose family is not listed; any other definition
    /// without an arm of its own gets dungeonBuilding. Arms are tried from the top, so a named
    /// asset has to stand above the wildcard of its family: tribe_shaman_tent01 as a main building
    /// gets editableMainBuilding, while a main building with an unlisted asset passes both names
    /// and gets mainBuilding.
    /// </summary>
    public TileObjectBehaviourBase? Find(TileObjectDefinition definition) => definition is HarvestBuildingDefinition
        ? definition.Family switch
        {
            Family.HarvestBuildingMaterials or Family.HarvestBuildingPlants => production,
            Family.HarvestBuildingSoftcurrency => industrial,
            Family.HarvestBuildingHardcurrency => superIndustrial,
            Family.HarvestBuildingCrafting => crafting,
            Family.HarvestBuildingPlantDecay => productionDecay,
            Family.HarvestBuildingMonster => monster,
            _ => null,
        }
        : (definition.Family, definition.Asset) switch
        {
            (Family.IdleBuildingMainBuilding, "merchant_house01") => decoration,
            (Family.IdleBuildingMainBuilding, "tribe_shaman_tent01") => editableMainBuilding,
            (Family.IdleBuildingMainBuilding, _) => mainBuilding,
            (Family.IdleBuildingQuestBuildingDefault, "birdcage01") => buildingSite,
            (Family.IdleBuildingQuestBuildingDefault, _) => questBuilding,
            (Family.IdleBuildingQuestBuildingStatic, _) => questBuildingStatic,
            (Family.IdleBuildingDecorations or Family.StreetBasic, _) => decoration,
            (Family.TileObjectBuildingSites or Family.IdleBuildingPatch or Family.IdleBuildingPatchRefresh, _) =>
                buildingSite,
            (Family.TileObjectBuildingSiteStatic, _) => buildingSiteStatic,
            (Family.IdleBuildingEnvironmentDefault, _) => environment,
            _ => dungeonBuilding,
        };
}

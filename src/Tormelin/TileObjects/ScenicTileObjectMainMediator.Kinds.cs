using Common.Logging;

namespace Tormelin;

/// <remarks>Here: which tree a tile object gets. All of one kind share theirs.</remarks>
public partial class ScenicTileObjectMainMediator
{
    private readonly Dictionary<Type, SharedComposite> sharedBehaviourCache = [];

    private SharedComposite? GetDefaultBehaviour(TileObjectDefinition definition) => definition.Family switch
    {
        Family.HarvestBuildingMaterials => GetSharedBehaviour<ScenicDefaultProductionComposite>(),
        Family.HarvestBuildingSoftcurrency or Family.HarvestBuildingHardcurrency => GetSharedBehaviour<ScenicDefaultIndustrialComposite>(),
        Family.HarvestBuildingCrafting => GetSharedBehaviour<ScenicDefaultCraftingComposite>(),
        Family.HarvestBuildingPlants => GetSharedBehaviour<ScenicDefaultPlantComposite>(),
        Family.HarvestBuildingPlantDecay => GetSharedBehaviour<ScenicDefaultPlantDecayComposite>(),
        Family.HarvestBuildingMonster => GetSharedBehaviour<ScenicDefaultMonsterComposite>(),
        Family.IdleBuildingPatch or Family.IdleBuildingPatchRefresh => GetSharedBehaviour<ScenicDefaultPatchComposite>(),
        Family.IdleBuildingDecorations or Family.StreetBasic => GetSharedBehaviour<ScenicDefaultDecorationComposite>(),
        Family.IdleBuildingEnvironmentDefault => GetSharedBehaviour<ScenicDefaultEnvironmentComposite>(),
        Family.TileObjectBuildingSites => GetSharedBehaviour<ScenicDefaultBuildingSiteComposite>(),
        Family.TileObjectBuildingSiteStatic => GetSharedBehaviour<ScenicDefaultBuildingSiteStaticComposite>(),
        Family.IdleBuildingMainBuilding => GetMainBuildingBehaviour(definition),
        Family.IdleBuildingQuestBuildingStatic => GetQuestBuildingBehaviour(definition),
        Family.IdleBuildingQuestBuildingDefault => GetQuestPlaceBehaviour(definition),
        _ => GetSharedBehaviour<ScenicDefaultEmptyComposite>(),
    };

    private SharedComposite GetMainBuildingBehaviour(TileObjectDefinition definition) => definition.Asset switch
    {
        "tribe_shaman_tent01" => GetSharedBehaviour<ScenicGoblinMainBuildingComposite>(),
        "merchant_house01" => GetSharedBehaviour<ScenicMerchantMainBuildingBehaviour>(),
        _ => GetSharedBehaviour<ScenicDefaultMainBuildingComposite>(),
    };

    private SharedComposite GetQuestBuildingBehaviour(TileObjectDefinition definition)
    {
        if (!definition.GetOwningOffersByFamily(Family.OfferConstruct).IsEmpty)
            return GetSharedBehaviour<ScenicDefaultQuestComposite>();
        return definition.Id == KnownIds.MarketPlace
            ? GetSharedBehaviour<ScenicMarketPlaceBuildingBehaviour>()
            : GetSharedBehaviour<ScenicDefaultQuestComingSoonComposite>();
    }

    private SharedComposite? GetQuestPlaceBehaviour(TileObjectDefinition definition)
    {
        if (definition.Id == KnownIds.WizardTower)
            return GetSharedBehaviour<ScenicDefaultQuestWizardTowerComposite>();
        if (definition.Id == KnownIds.SwampCottage)
            return GetSharedBehaviour<ScenicDefaultQuestSwampCottageComposite>();
        if (definition.Asset == "birdcage01")
            return GetSharedBehaviour<ScenicDefaultBirdcageComposite>();

        Log.Error("TileObjects", "Nothing shows {0} \"{1}\": it is none of the places that quests know.", definition.Id, definition.Asset);
        return null;
    }

    private SharedComposite GetSharedBehaviour<T>()
        where T : TileObjectCompositeBaseView, new()
    {
        if (!sharedBehaviourCache.TryGetValue(typeof(T), out var behaviour))
            sharedBehaviourCache.Add(typeof(T), behaviour = new SharedComposite(new T { Mediator = this }));
        return behaviour;
    }
}

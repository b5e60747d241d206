/*
 * Compares the numbers that code relies on with the loaded definitions. The table is walked first
 * and tests existence, class and family; then the constants of KnownIds are read by reflection and
 * tested for existence alone. A last check makes sure that the automatic repair has a price or a
 * condition. Faults about a missing number are plain text, since there is no definition whose
 * source could be named.
 */
using Vorn.Model;
using static Vorn.Model.Family;

namespace ContentTool;

/// <summary>The code names some definitions by number and relies on what they are.</summary>
internal sealed class KnownDefinitionsFitTheCode : EditionRule
{
    /// <summary>
    /// Each row gives a class, a family and the numbers that must have both. The family None is a
    /// demand like the others and not a wildcard: 110 has to be a PlayfieldDefinition whose family
    /// is None. When code starts to rely on the class or family of another number, it belongs in
    /// here, because the check of KnownIds below sees only whether a number exists.
    /// </summary>
    private static readonly (Type Kind, Family Family, uint[] Ids)[] known =
    [
        (typeof(ResourceDefinition), ResourceCurrencies, [12, 13, 6357]),
        (typeof(ResourceDefinition), ResourceMeters, [14, 100, 9283, 9584, 9671]),
        (typeof(ResourceDefinition), ResourceCollectable, [17, 5655, 7882, 8016, 9129, 9274, 9433, 9434, 9435, 9583, 10734]),
        (typeof(PlayfieldDefinition), None, [110]),
        (typeof(RepositoryDefinition), RespositoryInventory, [9120]),
        (typeof(CategoryDefinition), None, [102, 103, 105, 109, 3218, 5505, 5753, 7260, 7261, 9117]),
        (typeof(InherenceDefinition), None, [7677]),
        (typeof(ArtifactDefinition), None, [3444, 5409, 7954, 8017, 9179]),
        (typeof(CampaignDefinition), None, [9122, 9181, 10007, 10722, 10727]),
        (typeof(CampaignFloatingDefinition), None, [9175, 9353, 9354, 9681, 10701]),
        (typeof(TimerDefinition), None, [10698]),
        (typeof(DemandDefinition), DemandCustom, [9594]),
        (typeof(DemandOfferDefinition), None, [9365]),
        (typeof(RewardDefinition), None, [8082, 9598, 9664]),
        (typeof(CharacterDefinition), CharacterPedestrian, [8271, 10494]),
        (typeof(RequirementDefinition), RequirementBarrier, [9273, 9818, 9819, 9824, 9848, 9850]),
        (typeof(OfferDefinition), OfferShop, [5310, 5408, 5622, 7799, 8018, 8052, 8155, 10700]),
        (typeof(OfferDefinition), OfferConstruct, [4125]),
        (typeof(OfferDefinition), OfferMarketPlace, [7886]),
        (typeof(OfferDefinition), OfferRepair, [9275]),
        (typeof(IdleBuildingDefinition), IdleBuildingMainBuilding, [4121, 5425, 5620]),
        (typeof(IdleBuildingDefinition), IdleBuildingQuestBuildingStatic, [3840, 3845, 5185]),
        (typeof(IdleBuildingDefinition), IdleBuildingQuestBuildingDefault, [5314, 5349]),
        (typeof(IdleBuildingDefinition), IdleBuildingEnvironmentDefault,
            [26, 4769, 4771, 4773, 4774, 4775, 4776, 4781, 4796, 4797, 4799, 4803]),
        (typeof(IdleBuildingDefinition), IdleBuildingDecorations,
            [21, 114, 118, 3735, 5296, 8124, 8131, 10088, 10544, 10545, 10546, 10547, 10548]),
        (typeof(HarvestBuildingDefinition), HarvestBuildingSoftcurrency, [178, 1609]),
        (typeof(HarvestBuildingDefinition), HarvestBuildingMaterials, [1569]),
        (typeof(HarvestBuildingDefinition), HarvestBuildingPlants, [5767, 5768, 5814, 5832]),
        (typeof(HarvestBuildingDefinition), HarvestBuildingCrafting, [5506]),
        (typeof(StreetDefinition), StreetBasic, [1575]),
        (typeof(TileObjectDefinition), TileObjectBuildingSites, [8714, 8729, 8736]),
        (typeof(TileObjectDefinition), TileObjectBuildingSiteStatic, [195, 5513]),
        (typeof(PlayfieldZoneDefinition), None, [3405, 3411, 3415, 3416]),
        (typeof(QuestDefinition), QuestAchievement, [9351, 9356, 9359, 9360, 9363, 9837]),
        (typeof(QuestDefinition), QuestStory,
            [4059, 4434, 4436, 4440, 4443, 4445, 4447, 4452, 4461, 4473, 5171, 5179, 5181, 5193, 5205, 5219, 5404, 5405, 5516, 6651, 6653,
                6659, 6665, 7816, 7957, 7962, 9178]),
        (typeof(TaskDefinition), TaskAchievement, [1967]),
        (typeof(TaskDefinition), TaskRequired, [4441, 4605]),
    ];

    public override IEnumerable<string> Faults(Content content)
    {
        foreach (var (kind, family, ids) in known)
        {
            foreach (uint id in ids)
            {
                // The class has to match exactly, so a subclass is a fault. 8714 must be a plain
                // TileObjectDefinition; a HarvestBuildingDefinition under that number would be
                // reported even if its family were right.
                if (content.Definitions.Roots[id] is not { } it)
                    yield return $"assets/Definitions: the code asks for a {kind.Name} with the number {id}";
                else if (it.GetType() != kind || it.Family != family)
                    yield return content.Fault(it, $"{id} is named in the code and has to be a {kind.Name} of the family {family}");
            }
        }

        // GetFields finds the public constants, so a new one is checked without being listed here.
        // GetValue(null) reads a field that needs no instance, and the cast unboxes, which works
        // only for a uint: a public field of another type in KnownIds would make this throw.
        foreach (var constant in typeof(KnownIds).GetFields()
            .Where(constant => content.Definitions.Roots[(uint)constant.GetValue(null)!] is null))
        {
            yield return $"assets/Definitions: nothing has the number of {constant.Name}";
        }

        // Either a charge or a requirement is enough to pass. If the number is missing or belongs
        // to another kind, Find gives null, the pattern doesn't match and nothing is reported
        // here.
        if (content.Find<OfferDefinition>(KnownIds.AutomaticRepair) is { OfferChargeDefinitions.Length: 0, Requirements.Length: 0 } repair)
            yield return content.Fault(repair, "costs nothing, so no building would ever stay broken");
    }
}

/*
 * Holds one group for each row of the EntityClass table that has a definition class. The
 * constructor creates these groups; JsonMapper.LoadList later reads their texts and calls
 * SetManager on each definition, which adds it to the group of its own class and to those of its
 * base classes. The typed properties are views of the same groups, fetched through Group on first
 * use and then kept. A new definition class needs its row in the table before a property here can
 * find its group.
 */
namespace Vorn.Model;

/// <summary>All content of the running edition.</summary>
public sealed class DefinitionManager : ManagerBase<IDefinitionGroupCollection>
{
    public DefinitionManager(uint package = 0)
    {
        // Set before the loop, because each factory is handed this manager while it is still under
        // construction.
        Package = package;
        foreach (var entity in EntityClass.All)
        {
            // A row for items alone, such as group 31, has no factory and so gets no group here.
            if (entity.CreateDefinitionGroup is { } create)
                AddGroup(create(this));
        }
    }

    /// <summary>The number of the running edition; set before content is read.</summary>
    public uint Package { get; set; }

    /// <summary>
    /// Definitions of derived classes are added here too, since SetManager climbs from the class of
    /// a definition through its bases.
    /// </summary>
    public DefinitionGroup<RootDefinition> Roots => field ??= Group<RootDefinition>();

    public DefinitionGroup<ResourceDefinition> Resources => field ??= Group<ResourceDefinition>();

    public DefinitionGroup<IdleBuildingDefinition> IdleBuildings => field ??= Group<IdleBuildingDefinition>();

    public DefinitionGroup<RepositoryDefinition> Repositories => field ??= Group<RepositoryDefinition>();

    public DefinitionGroup<CategoryDefinition> Categories => field ??= Group<CategoryDefinition>();

    public DefinitionGroup<RewardDefinition> Rewards => field ??= Group<RewardDefinition>();

    public DefinitionGroup<ChargeDefinition> Charges => field ??= Group<ChargeDefinition>();

    public DefinitionGroup<RequirementDefinition> Requirements => field ??= Group<RequirementDefinition>();

    public DefinitionGroup<BoosterDefinition> Boosters => field ??= Group<BoosterDefinition>();

    public DefinitionGroup<StreetDefinition> Streets => field ??= Group<StreetDefinition>();

    public DefinitionGroup<InherenceDefinition> Inherences => field ??= Group<InherenceDefinition>();

    public DefinitionGroup<OfferDefinition> Offers => field ??= Group<OfferDefinition>();

    public DefinitionGroup<TileObjectDefinition> TileObjects => field ??= Group<TileObjectDefinition>();

    public DefinitionGroup<PlayfieldDefinition> Playfields => field ??= Group<PlayfieldDefinition>();

    public DefinitionGroup<UserDefinition> Users => field ??= Group<UserDefinition>();

    public DefinitionGroup<PlayfieldZoneDefinition> PlayfieldZones => field ??= Group<PlayfieldZoneDefinition>();

    public DefinitionGroup<TestDefinition> Tests => field ??= Group<TestDefinition>();

    public DefinitionGroup<QuestDefinition> Quests => field ??= Group<QuestDefinition>();

    public DefinitionGroup<TaskDefinition> Tasks => field ??= Group<TaskDefinition>();

    public DefinitionGroup<ArtifactDefinition> Artifacts => field ??= Group<ArtifactDefinition>();

    public DefinitionGroup<CharacterDefinition> Characters => field ??= Group<CharacterDefinition>();

    public DefinitionGroup<HarvestBuildingDefinition> HarvestBuildings => field ??= Group<HarvestBuildingDefinition>();

    public DefinitionGroup<CampaignDefinition> Campaigns => field ??= Group<CampaignDefinition>();

    public DefinitionGroup<CampaignFloatingDefinition> CampaignsFloating => field ??= Group<CampaignFloatingDefinition>();

    public DefinitionGroup<ProbabilityDefinition> Probabilities => field ??= Group<ProbabilityDefinition>();

    public DefinitionGroup<DemandDefinition> Demands => field ??= Group<DemandDefinition>();

    public DefinitionGroup<DemandOfferDefinition> DemandOffers => field ??= Group<DemandOfferDefinition>();

    public DefinitionGroup<WidgetDefinition> Widgets => field ??= Group<WidgetDefinition>();

    public DefinitionGroup<TimerDefinition> Timers => field ??= Group<TimerDefinition>();

    /// <summary>
    /// Goes from the type to its group number and from there to the group: ResourceDefinition gives
    /// 3, and group 3 was created as DefinitionGroup&lt;ResourceDefinition&gt;, so the cast holds.
    /// A type without a row in the table throws KeyNotFoundException.
    /// </summary>
    internal DefinitionGroup<T> Group<T>()
        where T : RootDefinition => (DefinitionGroup<T>)GetGroup(EntityClass.Of(typeof(T)).GroupId)!;
}

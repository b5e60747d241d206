/*
 * Maps each definition or item class to its group number, its persistence and the factories for
 * its groups and items. Pair, Content and Record build the rows, for classes with both sides, with
 * definitions alone and with items alone. The table is static and shared, so it holds factories
 * instead of groups, and each manager creates its own. Of finds a row by either class through an
 * index built from the table.
 */
using static Vorn.Model.ItemManager;

namespace Vorn.Model;

/// <summary>
/// Ties a definition class, the class of its items and their groups together. The table below is the one place
/// that names them all; base classes need no row of their own here, they are read from the classes.
/// </summary>
internal sealed class EntityClass
{
    /// <summary>In ascending order of the group ids; content files are read and items removed in this order.</summary>
    public static readonly ImmutableArray<EntityClass> All =
    [
        Pair<RootDefinition, RootItem>(1, PersistenceType.Root),
        Pair<ResourceDefinition, ResourceItem>(3, PersistenceType.UniqueRemovable, (world, id) => new ResourceItemGroup(world, id)),
        Pair<IdleBuildingDefinition, IdleBuildingItem>(5, PersistenceType.Archivable),
        Pair<RepositoryDefinition, RepositoryItem>(6, PersistenceType.Archivable),
        Content<CategoryDefinition>(7),
        Pair<RewardDefinition, RewardItem>(8, PersistenceType.Archivable),
        Pair<ChargeDefinition, ChargeItem>(9, PersistenceType.Archivable),
        Content<RequirementDefinition>(10),
        Pair<BoosterDefinition, BoosterItem>(11, PersistenceType.NotPersistent),
        Pair<StreetDefinition, StreetItem>(12, PersistenceType.Archivable),
        Content<InherenceDefinition>(13),
        Pair<OfferDefinition, OfferItem>(14, PersistenceType.NotPersistent),
        Pair<TileObjectDefinition, TileObjectItem>(15, PersistenceType.Archivable),
        Pair<PlayfieldDefinition, PlayfieldItem>(17, PersistenceType.Archivable),
        Pair<UserDefinition, UserItem>(20, PersistenceType.Archivable),
        Pair<PlayfieldZoneDefinition, PlayfieldZoneItem>(21, PersistenceType.Archivable),
        Pair<TestDefinition, TestItem>(23, PersistenceType.NotPersistent),
        Record<TransactionHistoryItem>(31, PersistenceType.Archivable),
        Pair<QuestDefinition, QuestItem>(39, PersistenceType.Archivable),
        Content<TaskDefinition>(40),
        Pair<ArtifactDefinition, ArtifactItem>(50, PersistenceType.Archivable),
        Pair<CharacterDefinition, CharacterItem>(51, PersistenceType.NotPersistent),
        Pair<HarvestBuildingDefinition, HarvestBuildingItem>(53, PersistenceType.Archivable),
        Pair<CampaignDefinition, CampaignItem>(54, PersistenceType.Removable),
        Pair<CampaignFloatingDefinition, CampaignFloatingItem>(55, PersistenceType.NotPersistent),
        Pair<ProbabilityDefinition, ProbabilityItem>(56, PersistenceType.NotPersistent),
        Pair<DemandDefinition, DemandItem>(58, PersistenceType.Archivable),
        Pair<DemandOfferDefinition, DemandOfferItem>(59, PersistenceType.Removable),
        Pair<WidgetDefinition, WidgetItem>(60, PersistenceType.Archivable),
        Pair<TimerDefinition, TimerItem>(61, PersistenceType.Removable),
    ];

    /// <summary>
    /// Must stay below All, since static fields are initialized in the order of the text. Each row
    /// is entered under its definition type and its item type, leaving out the absent one. A type
    /// that stood in two rows would make ToDictionary throw, and the class could not be used.
    /// </summary>
    private static readonly Dictionary<Type, EntityClass> byType = All
        .SelectMany(row => new[] { row.DefinitionType, row.ItemType }, (row, type) => (row, type))
        .Where(pair => pair.type is not null)
        .ToDictionary(pair => pair.type!, pair => pair.row);

    private EntityClass(uint groupId) => GroupId = groupId;

    /// <summary>
    /// LoadList also finds a group's text by this number, so changing it cuts the group off from
    /// its content.
    /// </summary>
    public uint GroupId { get; }

    /// <summary>
    /// Null in rows made by Record.
    /// </summary>
    public Type? DefinitionType { get; private init; }

    /// <summary>
    /// Null in rows made by Content; EntityDefinitionBase.CanInstantiate is false for these.
    /// </summary>
    public Type? ItemType { get; private init; }

    public PersistenceType Persistence { get; private init; }

    /// <summary>The classes under which changes of an item are announced.</summary>
    public ImmutableArray<Type> Types { get; private init; }

    /// <summary>
    /// Null in rows made by Record, which the constructor of DefinitionManager skips.
    /// </summary>
    public Func<DefinitionManager, IDefinitionGroupCollection>? CreateDefinitionGroup { get; private init; }

    public Func<ItemManager, IItemGroupCollection>? CreateItemGroup { get; private init; }

    /// <summary>Absent for the root class, of which there are no items.</summary>
    public Func<RootItem>? CreateItem { get; private init; }

    /// <summary>
    /// Matches the exact type and throws KeyNotFoundException when it has no row. SetManager asks
    /// for each class between a definition and EntityDefinitionBase, so those need rows as well.
    /// </summary>
    public static EntityClass Of(Type definitionOrItem) => byType[definitionOrItem];

    /// <summary>
    /// Without a createItemGroup of its own, a row gets a plain ItemGroup; group 3 passes one to
    /// get a ResourceItemGroup.
    /// </summary>
    private static EntityClass Pair<TDefinition, TItem>(
        uint groupId, PersistenceType persistence, Func<ItemManager, uint, IItemGroupCollection>? createItemGroup = null)
        where TDefinition : RootDefinition
        where TItem : RootItem, new() => new(groupId)
        {
            DefinitionType = typeof(TDefinition),
            ItemType = typeof(TItem),
            Persistence = persistence,
            Types = TypesOf(typeof(TItem)),
            CreateDefinitionGroup = content => new DefinitionGroup<TDefinition>(content, groupId),
            CreateItemGroup = world =>
                createItemGroup?.Invoke(world, groupId) ?? new ItemGroup<TItem>(world, groupId),
            CreateItem = persistence == PersistenceType.Root ? null : () => new TItem(),
        };

    /// <summary>
    /// Leaves Types at its default, an ImmutableArray that throws when enumerated, so look at
    /// ItemType before using it.
    /// </summary>
    private static EntityClass Content<TDefinition>(uint groupId)
        where TDefinition : RootDefinition => new(groupId)
        {
            DefinitionType = typeof(TDefinition),
            CreateDefinitionGroup = content => new DefinitionGroup<TDefinition>(content, groupId),
        };

    /// <summary>
    /// For items that have no definition class; neither a definition group nor a content text
    /// belongs to them.
    /// </summary>
    private static EntityClass Record<TItem>(uint groupId, PersistenceType persistence)
        where TItem : RootItem, new() => new(groupId)
        {
            ItemType = typeof(TItem),
            Persistence = persistence,
            Types = TypesOf(typeof(TItem)),
            CreateItemGroup = world => new ItemGroup<TItem>(world, groupId),
            CreateItem = () => new TItem(),
        };

    /// <summary>
    /// RootItem gives itself alone, and a direct child such as a class X gives RootItem, X. If X
    /// derives from B and B from RootItem, the result is B, RootItem, X. Just the direct base is
    /// read, so a second class in between would not be listed.
    /// </summary>
    private static ImmutableArray<Type> TypesOf(Type item) =>
        item == typeof(RootItem) ? [item]
        : item.BaseType == typeof(RootItem) ? [typeof(RootItem), item]
        : [item.BaseType!, typeof(RootItem), item];
}

namespace Vorn.Model;

/// <summary>
/// What all items share. Every setter of a stored member announces the change, also when the value stays;
/// content files and saves fill the fields behind the setters, without a word.
/// </summary>
public class RootItem : EntityItemBase
{
    private readonly EntityClass entityClass;

    public RootItem() => entityClass = EntityClass.Of(GetType());

    /// <summary>When the item was archived; 0 while it lives.</summary>
    [field: Property("P137")]
    public long Archived { get; set => Announce(Property.RootArchived, field = value); }

    /// <summary>From when on the item counts as expired; 0 for never.</summary>
    [field: Property("P200")]
    public long Expired { get; set => Announce(Property.RootExpired, field = value); }

    /// <summary>Absent only for records without content, such as booked transactions.</summary>
    public RootDefinition? Definition => (RootDefinition?)DefinitionLink;

    /// <summary>The classes under which changes are announced, in this order.</summary>
    public ImmutableArray<Type> Types => entityClass.Types;

    public ItemManager.PersistenceType Persistence => entityClass.Persistence;

    public bool IsArchived() => Archived > 0;

    /// <summary>Whether the requirements hold that decide if the item takes part in the game at all.</summary>
    public bool FulfillsStateRequirements(ItemManager itemManager) =>
        Definition!.FulfilsAllRequirements(itemManager, Family.RequirementState, Family.RequirementProgression);

    /// <summary>The records of what was lent together with this item.</summary>
    public IEnumerable<RewardItem> GetLoanRewards() =>
        Manager!.Rewards.GetSnapshot().Where(reward => reward.RewardSourceItemId == Id);

    /// <summary>
    /// Enters the groups of its class and of each base class. An item whose definition is no longer part of the
    /// content stays outside the world.
    /// </summary>
    public void SetManager(ItemManager? manager)
    {
        if (manager is null)
            return;

        if (DefinitionId != 0 && entityClass.DefinitionType is not null)
        {
            if (manager.Definitions.GetGroup(entityClass.GroupId)!.Find(DefinitionId) is not { } definition)
                return;
            SetDefinition(definition);
        }

        Manager = manager;
        for (var type = GetType(); type != typeof(EntityItemBase); type = type.BaseType!)
            manager.GetGroup(EntityClass.Of(type).GroupId)!.Add(this);
    }

    public override string ToString() => $"Item({Id}:{DefinitionId})";

    private protected void Announce<T>(Property property, T value) =>
        Manager?.Notify(ItemManager.Event.UpdatedValue, Types, this, property, value);
}

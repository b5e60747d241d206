namespace Vorn.Model;

/// <summary>Groups by id, walked in the order in which they were added.</summary>
public abstract class ManagerBase<TGroup>
    where TGroup : class, IGroup
{
    private readonly Dictionary<uint, TGroup> groupList = [];

    public Dictionary<uint, TGroup>.ValueCollection Groups => groupList.Values;

    public TGroup? GetGroup(uint id) => groupList.GetValueOrDefault(id);

    public bool HasGroup(uint id) => groupList.ContainsKey(id);

    protected void AddGroup(TGroup group) => groupList.Add(group.Id, group);
}

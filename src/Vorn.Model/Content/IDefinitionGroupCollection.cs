namespace Vorn.Model;

public interface IDefinitionGroupCollection : IGroup
{
    /// <summary>The type of list into which the group's content file is read.</summary>
    Type EntityListType { get; }

    void Add(EntityDefinitionBase definition);

    RootDefinition? Find(uint id);
}

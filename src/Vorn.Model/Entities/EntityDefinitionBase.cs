namespace Vorn.Model;

/// <summary>A piece of content. Ids are unique over all groups, so they alone decide equality.</summary>
public abstract class EntityDefinitionBase : IEquatable<EntityDefinitionBase>
{
    [Property("i", Required = Required.Always)] public uint Id;
    [Property("n")] public string Name = "";

    /// <summary>Orders the definitions of a group; equal ones keep the order of their file.</summary>
    [Property("s")] public int SortIndex;
    [Property("f")] public Family Family;

    /// <summary>Set once the definition has entered the groups.</summary>
    public DefinitionManager? Manager { get; private set; }

    /// <summary>The class of the items made from this definition, if there can be any.</summary>
    public Type? ItemType => EntityClass.Of(GetType()).ItemType;

    public bool CanInstantiate => ItemType is not null;

    public static bool operator ==(EntityDefinitionBase? left, EntityDefinitionBase? right) =>
        left is null ? right is null : left.Equals(right);

    public static bool operator !=(EntityDefinitionBase? left, EntityDefinitionBase? right) => !(left == right);

    public bool Equals(EntityDefinitionBase? other) => other is not null && other.Id == Id;

    public override bool Equals(object? obj) => Equals(obj as EntityDefinitionBase);

    public override int GetHashCode() => (int)Id;

    public override string ToString() => $"Definition({Id}:{GetType().Name})";

    /// <summary>Enters the groups of its class and of each base class.</summary>
    public void SetManager(DefinitionManager? manager)
    {
        if (manager is null)
            return;

        Manager = manager;
        for (var type = GetType(); type != typeof(EntityDefinitionBase); type = type.BaseType!)
            manager.GetGroup(EntityClass.Of(type).GroupId)!.Add(this);
    }
}

using System.Reflection;

namespace Vorn.Model;

/// <summary>A thing of the player's world. Its id is unique within one item manager.</summary>
public abstract class EntityItemBase : IEquatable<EntityItemBase>, IBehaviourActor
{
    [Property("i")] public uint Id;

    /// <summary>0 for items without a definition.</summary>
    [Property("d", Required = Required.Always)] public uint DefinitionId;

    /// <summary>Absent for items that live outside the world.</summary>
    public ItemManager? Manager { get; private protected set; }

    public ItemManager.Scope Scope { get; set; }

    private protected EntityDefinitionBase? DefinitionLink { get; private set; }

    public static bool operator ==(EntityItemBase? left, EntityItemBase? right) =>
        left is null ? right is null : left.Equals(right);

    public static bool operator !=(EntityItemBase? left, EntityItemBase? right) => !(left == right);

    public bool Equals(EntityItemBase? other) =>
        other is not null && other.Id == Id && ReferenceEquals(other.Manager, Manager);

    public override bool Equals(object? obj) => Equals(obj as EntityItemBase);

    // An item gets its id and its manager before it enters any set.
    public override int GetHashCode() => ((int)Id * 397) ^ (Manager is null ? 0 : Manager.GetHashCode());

    public override string ToString() => $"Item({Id}:{GetType().Name}) of definition({DefinitionId})";

    /// <summary>With every public property, for a look at a damaged castle.</summary>
    public string ToAdvancedString() => this + string.Concat(
        from property in GetType().GetProperties()
        where property.GetMethod is { IsPublic: true, IsStatic: false } && property.GetIndexParameters() is []
        select FormattableString.Invariant($" , {property.Name}:{Read(property)}"));

    /// <summary>A copy that shares the collections; it keeps the id until the world gives it one of its own.</summary>
    public EntityItemBase Clone() => (EntityItemBase)MemberwiseClone();

    public void SetDefinition(EntityDefinitionBase? definition) => DefinitionLink = definition;

    /// <summary>A property that has no value for this item gives the reason in its place.</summary>
    private object? Read(PropertyInfo property)
    {
        try
        {
            return property.GetValue(this);
        }
        catch (TargetInvocationException failure)
        {
            return failure.InnerException?.Message;
        }
    }
}

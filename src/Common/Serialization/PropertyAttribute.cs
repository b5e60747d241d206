namespace Common.Serialization;

/// <summary>Admits a member to every stored form: JSON, INI, binary and the save.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Parameter)]
public sealed class PropertyAttribute : Attribute
{
    public PropertyAttribute()
    {
    }

    public PropertyAttribute(string propertyName) => PropertyName = propertyName;

    /// <summary>The stored name; empty means the member's own.</summary>
    public string? PropertyName { get; set; }

    public bool Ignore { get; set; }

    /// <summary>The member's contract; described, but not enforced.</summary>
    public Required Required { get; set; }

    public SerializeMode Serialize { get; set; }
}

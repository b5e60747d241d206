using Common.Utility;

namespace Common.Serialization;

/// <summary>A value whose type can't be told from where it stands.</summary>
public class ValueWithType : IEquatable<ValueWithType>
{
    public ValueWithType() { }

    public ValueWithType(object? value)
    {
        Value = value;
        Type = value?.GetType();
    }

    public Type? Type { get; set; }

    public object? Value { get; set; }

    /// <summary>Setting it looks the type up and fails if there is none.</summary>
    public string? TypeFullName
    {
        get => Type?.FullName;
        set => Type = ReflectionHelper.GetType(value);
    }

    public bool Equals(ValueWithType? other) =>
        other?.GetType() == GetType() && Equals(other.Value, Value) && other.Type == Type;

    public override bool Equals(object? obj) => Equals(obj as ValueWithType);

    public override int GetHashCode() =>
        unchecked((Value?.GetHashCode() ?? 0) * 397) ^ (Type?.GetHashCode() ?? 0);
}

namespace Common.Serialization;

/// <summary>Reads back what the <see cref="Serialize"/> of the same type wrote.</summary>
public delegate object? Deserialize(string text);

namespace Common.Serialization;

/// <summary>Writes a value of a registered type as text.</summary>
public delegate string Serialize(object value);

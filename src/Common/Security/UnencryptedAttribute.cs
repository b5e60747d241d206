namespace Common.Cryptography;

/// <summary>Marks types that encrypted JSON leaves readable.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct)]
public sealed class UnencryptedAttribute : Attribute;

namespace Engine;

/// <summary>
/// A field that copies take over although it is not public, or a class of plain data whose objects are copied too,
/// not shared. An automatic property is marked with <c>[field: Kept]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class KeptAttribute : Attribute;

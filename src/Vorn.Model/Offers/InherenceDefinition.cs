namespace Vorn.Model;

/// <summary>An owner without data of its own, such as a shop, for offers to name.</summary>
public sealed class InherenceDefinition : RootDefinition;

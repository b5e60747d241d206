namespace Vorn.Model;

/// <summary>A collectable; it is owned when there is an item of it.</summary>
public sealed class ArtifactDefinition : RootDefinition;

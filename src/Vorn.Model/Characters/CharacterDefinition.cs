namespace Vorn.Model;

/// <summary>A citizen or another figure that walks the playfield.</summary>
public sealed class CharacterDefinition : RootDefinition;

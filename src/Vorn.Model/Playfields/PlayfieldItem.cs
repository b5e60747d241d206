namespace Vorn.Model;

/// <summary>Its stock holds the tile objects that stand on it.</summary>
public sealed class PlayfieldItem : RepositoryItem
{
    public new PlayfieldDefinition Definition => (PlayfieldDefinition)base.Definition;
}

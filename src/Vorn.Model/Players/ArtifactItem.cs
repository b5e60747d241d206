/*
 * Adds only the typed definition; an artifact item stores nothing more.
 */
namespace Vorn.Model;

public sealed class ArtifactItem : RootItem
{
    public new ArtifactDefinition Definition => (ArtifactDefinition)base.Definition!;
}

/*
 * Collects the names of pictures that shown definitions need and reports a fault for each texture
 * that is missing. IsShown chooses the kinds that count, and a definition without an asset name is
 * passed over.
 */
using Engine;
using Vorn.Model;

namespace ContentTool;

/// <summary>Windows show goods, quests, offers and the like by the pictures of their names. Tile objects bring their own.</summary>
internal sealed class DefinitionsHavePictures : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        // The query reads static state, so the root is set first and the list is filled before the
        // method returns.
        Assets.Root = folder;
        var content = Content.Current;
        // The asset "coin" is looked up as "Icons/coin", a name with a slash as it stands; a
        // category also needs "coin_small".
        return [.. from definition in content.Definitions.Roots.Entries
                   where IsShown(definition) && definition.Asset.Length > 0
                   from name in definition is CategoryDefinition
                       ? [definition.Asset, $"{definition.Asset}_small"]
                       : new[] { definition.Asset }
                   where !Assets.Has<Texture>(name.Contains('/', StringComparison.Ordinal) ? name : $"Icons/{name}")
                   select content.Fault(definition, $"there is no picture \"{name}\"")];
    }

    private static bool IsShown(RootDefinition definition) => definition is ResourceDefinition or CategoryDefinition or QuestDefinition
        or CampaignDefinition or ArtifactDefinition
        or WidgetDefinition or DemandDefinition or TimerDefinition or OfferDefinition { OfferedDefinition: not TileObjectDefinition };
}

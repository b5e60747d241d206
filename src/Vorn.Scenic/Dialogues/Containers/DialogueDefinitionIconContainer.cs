namespace Vorn.Scenic;

/// <summary>Shows the picture of a thing, or of what an offer offers.</summary>
public sealed class DialogueDefinitionIconContainer : DialogueTextureContainerBase
{
    private RootDefinition? rootDefinition;

    public void SetDefinition(RootDefinition? rootDefinition) => this.rootDefinition = rootDefinition;

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        LoadTexture(GetAlias());
    }

    private string GetAlias()
    {
        // An offer may have a picture of its own, anywhere.
        if (rootDefinition is OfferDefinition { Asset: var asset } && asset.Contains('/', StringComparison.Ordinal))
            return asset;

        return rootDefinition switch
        {
            OfferDefinition { OfferedDefinition: TileObjectDefinition, Asset.Length: > 0 } offer => $"Tiles/Objects/{offer.Asset}",
            OfferDefinition { OfferedDefinition: TileObjectDefinition offered } => GetThumbnail(offered),
            TileObjectDefinition tileObject => GetThumbnail(tileObject),
            { Asset.Length: > 0 } => $"Icons/{rootDefinition.Asset}",
            _ => "",
        };
    }

    private static string GetThumbnail(TileObjectDefinition definition) => $"Tiles/Objects/{definition.Asset}_level{definition.BuildingLevel}_thumbnail";
}

namespace Vorn.Scenic;

/// <summary>Shows the picture of a thing, or of what an offer offers.</summary>
public sealed class DialogueDefinitionIconContainer : DialogueTextureContainerBase
{
    private RootDefinition? rootDefinition;

    /// <summary>None until it has loaded.</summary>
    public Texture? Texture => Target?.Texture;

    public void SetDefinition(RootDefinition? rootDefinition) => this.rootDefinition = rootDefinition;

    /// <summary>Shows what another one has loaded already.</summary>
    public void SetTexture(DialogueDefinitionIconContainer other)
    {
        if (other.Target is { Texture: not null } shown)
            Target?.Show(shown);
    }

    public override void Load(ScenicViewProxy facade)
    {
        base.Load(facade);
        if (rootDefinition is TileObjectDefinition or OfferDefinition { Asset.Length: 0, OfferedDefinition: TileObjectDefinition })
        {
            LoadThumbnail(
                rootDefinition as TileObjectDefinition ?? (TileObjectDefinition)((OfferDefinition)rootDefinition).OfferedDefinition!);
        }
        else
        {
            LoadTexture(GetAlias());
        }
    }

    private string GetAlias() => rootDefinition switch
    {
        PlayfieldZoneDefinition => "Icons/purchase_zone",
        null or { Asset.Length: 0 } => "",
        // An offer may have a picture of its own, anywhere.
        OfferDefinition offer when offer.Asset.Contains('/', StringComparison.Ordinal) => offer.Asset,
        OfferDefinition { OfferedDefinition: TileObjectDefinition } => $"Tiles/Objects/{rootDefinition.Asset}",
        _ => $"Icons/{rootDefinition.Asset}",
    };
}

using Common.Math;
using static Vorn.Scenic.UISection;

namespace Tormelin;

/// <summary>Points at the four lands next to home, and lights the way to a deed.</summary>
public sealed class TutorialStepPlayfieldZone(TutorialMediator parentMediator) : TutorialStepBase(parentMediator)
{
    // An icon needs an item, and land that is not bought has none: the arrows stand so many tiles from the market.
    private static readonly (uint Id, Vector3F Offset)[] availablePlayfieldZones =
        [(3415, new(14, 0, 6)), (3416, new(14, 0, -4)), (3411, new(4, 0, -14)), (3405, new(-6, 0, -14))];

    private TileObjectItem SourceHighlightItem => GetTileObjects(TargetDefinitionId.MarketPlace)[0];

    public override void OnEnable()
    {
        SetArrows(true);
        if (!availablePlayfieldZones.Any(zone => IsInSight(SourceHighlightItem, zone.Offset)))
            FocusObject(SourceHighlightItem, availablePlayfieldZones[0].Offset);
        SetMarkers(new(
            [PromptCertificateDeficiencyButton, PromptOfferBuyButton, ShopPopupOffer, ShopPopupBuyButton],
            [.. availablePlayfieldZones.Select(zone => zone.Id), (uint)TargetDefinitionId.ArtifactCertificateNo05]));
    }

    public override void OnDisable()
    {
        RemoveMarkers();
        SetArrows(false);
    }

    private void SetArrows(bool state)
    {
        foreach (var (id, offset) in availablePlayfieldZones)
            SetHighlightIcon(state, SourceHighlightItem, FormattableString.Invariant($"{IconId}{id}"), offset);
    }
}

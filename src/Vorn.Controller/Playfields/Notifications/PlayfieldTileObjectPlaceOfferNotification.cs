/*
 * Names the offer, playfield, tile and rotation for a purchase that is refused before payment if
 * the place is blocked.
 */
namespace Vorn.Controller;

/// <summary>Buys an object and places it.</summary>
public sealed class PlayfieldTileObjectPlaceOfferNotification
    : CustomControllerNotification<PlayfieldTileObjectPlaceOfferNotification>
{
    public required OfferItem OfferItem;

    public required PlayfieldItem PlayfieldItem;

    public int PositionTileX;

    public int PositionTileZ;

    public byte Rotation;
}

/*
 * Carries a zone offer; zones that it yields get their rules after the commit.
 */
namespace Vorn.Controller;

/// <summary>Buys land.</summary>
public sealed class PlayfieldZoneOfferNotification : CustomControllerNotification<PlayfieldZoneOfferNotification>
{
    public required OfferItem OfferItem;

    public PlayfieldItem? PlayfieldItem;
}

namespace Tormelin;

/// <summary>A stall of the market.</summary>
public interface IMarketPlaceOfferHolder
{
    OfferState GetState(long currentTick);
}

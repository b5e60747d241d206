namespace Vorn.Scenic;

/// <summary>A dialogue that shows one offer.</summary>
public interface IOfferContent
{
    OfferItem? OfferItem { get; }
}

namespace Vorn.Controller;

/// <summary>Something that a customer may order.</summary>
/// <param name="Count">How often the offer is wanted.</param>
/// <param name="Share">The part of the offer that each time is wanted.</param>
/// <param name="Score">How much it asks of the player, up to 100.</param>
public sealed record DemandLine(OfferDefinition Offer, ushort Count, float Share, double Score);

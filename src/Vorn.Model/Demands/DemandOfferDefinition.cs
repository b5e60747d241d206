namespace Vorn.Model;

/// <summary>What the lines of an order are made from.</summary>
public sealed class DemandOfferDefinition : RootDefinition;

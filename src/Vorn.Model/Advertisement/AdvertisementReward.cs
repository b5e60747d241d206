namespace Vorn.Model;

/// <summary>What the player has earned by watching.</summary>
/// <param name="Amount">In the units of the service.</param>
public sealed record AdvertisementReward(long Amount, string? LastTransactionId, string? PlacementId);

namespace Vorn.Scenic;

/// <param name="DeltaOfCoins">What was earned since the last answer.</param>
public sealed record CoinDeltaArgs(double DeltaOfCoins, string LastTransactionId);

namespace Vorn.Scenic;

/// <param name="Amount">In the points of the service.</param>
public sealed record CoinsArgs(int Amount);

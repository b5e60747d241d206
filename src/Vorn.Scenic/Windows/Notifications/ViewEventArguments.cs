namespace Vorn.Scenic;

/// <summary>Something the player did in a window.</summary>
/// <param name="ObjectParameter">What it was done to: an offer, a quest, a category.</param>
public sealed record ViewEventArguments(ViewEventAction Event, string StringParameter = "", object? ObjectParameter = null);

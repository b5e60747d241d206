namespace Engine;

/// <param name="Path">The object below the player, by name; empty for the player's own.</param>
public sealed record Track(string Path, TrackKind Kind, Curve Curve);

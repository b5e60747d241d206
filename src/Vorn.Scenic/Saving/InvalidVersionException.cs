namespace Vorn.Scenic;

/// <summary>The save was written by a newer version of the game.</summary>
public sealed class InvalidVersionException(int versionCode) : Exception($"Requires version: {versionCode}.");

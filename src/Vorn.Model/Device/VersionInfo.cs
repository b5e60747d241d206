namespace Vorn.Model;

/// <summary>The running version of the game.</summary>
public sealed record VersionInfo(string Name, int Code, string Hash, string WorkingName);

namespace Vorn.Scenic;

/// <summary>The save is not what was once written.</summary>
public sealed class InvalidHashException(ProgressEntity save) : Exception($"Cannot load because invalid hash -> {save}.");

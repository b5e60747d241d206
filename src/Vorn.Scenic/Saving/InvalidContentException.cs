namespace Vorn.Scenic;

/// <summary>The save can be read, but no sound world is in it.</summary>
public sealed class InvalidContentException(ProgressEntity save) : Exception($"Could not validate progress content -> {save}.");

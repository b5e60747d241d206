namespace Vorn.Scenic;

/// <summary>A store did not answer. That does not mean that it is empty.</summary>
public sealed class StoreUnreachableException(ProgressSource source) : IOException($"The {source} store does not answer.");

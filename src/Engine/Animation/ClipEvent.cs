namespace Engine;

/// <summary>Calls a method of the scripts beside the player when the clip passes a moment.</summary>
/// <param name="Call">The method's name.</param>
/// <param name="With">The text for a method that takes one.</param>
public sealed record ClipEvent(float Time, string Call, string? With = null);

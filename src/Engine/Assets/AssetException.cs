namespace Engine;

/// <summary>A file of the game's content is missing or says something that cannot be. The message names file, line and name.</summary>
public sealed class AssetException(string message, Exception? cause = null) : Exception(message, cause)
{
    /// <summary>Set if nobody but a new installation can help.</summary>
    public string? DamagedFile { get; init; }
}

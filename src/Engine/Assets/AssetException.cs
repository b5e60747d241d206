namespace Engine;

/// <summary>A file of the game's content is missing or says something that cannot be. The message names file, line and name.</summary>
public sealed class AssetException(string message, Exception? cause = null) : Exception(message, cause);

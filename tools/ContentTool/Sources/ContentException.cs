namespace ContentTool;

/// <summary>A mistake in a source file; the message says where it stands.</summary>
public sealed class ContentException(string message) : Exception(message);

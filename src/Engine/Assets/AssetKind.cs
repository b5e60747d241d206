namespace Engine;

/// <summary>One kind of asset: the folder where its files lie and how they become objects.</summary>
/// <param name="Read">Takes the file's path; runs on any thread.</param>
/// <param name="Build">Takes the alias and what was read; runs on the main thread. Without it the object is ready when read.</param>
/// <param name="Placeholder">What stands in for a missing one, so that the player sees a gap and not a crash.</param>
public sealed record AssetKind(Type Type, string Folder, Func<string, object> Read, Func<string, object, object>? Build = null, Func<object>? Placeholder = null);

using System.Collections.Concurrent;

namespace Common.Resource;

/// <summary>Gives every asset name a number of its own for the time the game runs.</summary>
public static class AssetNames
{
    private static readonly ConcurrentDictionary<string, int> Hashes = new();
    private static int lastHash;

    /// <summary>The same for equal names, and never the same for two different ones.</summary>
    public static int GetHash(string name) =>
        Hashes.GetOrAdd(name, static _ => Interlocked.Increment(ref lastHash));
}

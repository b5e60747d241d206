namespace Tormelin;

/// <summary>Blueprints give states and their tags as two lists of the same order.</summary>
internal static class StateTags
{
    /// <returns>None for a state without a tag.</returns>
    public static string? Find<T>(T[] states, string[] tags, T state) => tags.ElementAtOrDefault(Array.IndexOf(states, state));
}

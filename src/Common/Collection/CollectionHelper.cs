namespace Common.Utility;

public static class CollectionHelper
{
    public static string Implode<T>(IEnumerable<T> collection, string separator) =>
        string.Join(separator, collection);

    /// <summary>A new array: first what is put in front, then the target.</summary>
    public static T[] Prepend<T>(T[] target, params T[] prepends) => [.. prepends, .. target];

    /// <returns>Nothing if the stack is empty or does not hold the entry; one element alone is never found.</returns>
    public static bool? HasAbove<T>(Stack<T> stack, T entry) => Look(stack, entry, depth => depth > 0);

    /// <inheritdoc cref="HasAbove"/>
    public static bool? HasBelow<T>(Stack<T> stack, T entry) =>
        Look(stack, entry, depth => depth < stack.Count - 1);

    /// <returns>The number of removed nodes.</returns>
    public static int RemoveAll<T>(LinkedList<T> list, Predicate<T> match)
    {
        ArgumentNullException.ThrowIfNull(list);
        ArgumentNullException.ThrowIfNull(match);
        int count = list.Count;
        for (var node = list.First; node is not null;)
        {
            var next = node.Next;
            if (match(node.Value))
                list.Remove(node);
            node = next;
        }

        return count - list.Count;
    }

    private static bool? Look<T>(Stack<T> stack, T entry, Func<int, bool> isBeyond)
    {
        ArgumentNullException.ThrowIfNull(entry);
        if (stack.Count == 1)
            return false;

        int depth = 0;
        foreach (var element in stack)
        {
            if (EqualityComparer<T>.Default.Equals(element, entry))
                return isBeyond(depth);
            depth++;
        }

        return null;
    }
}

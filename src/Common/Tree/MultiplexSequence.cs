namespace Common.Tree;

/// <summary>A sequence with one node for each element of a fixed list.</summary>
public class MultiplexSequence<T, TSeq> : Sequence<T>
{
    public MultiplexSequence(Func<TSeq, Composite<T>> factory, IEnumerable<TSeq>? elements) =>
        Children = [.. (elements ?? []).Select(factory)];

    public MultiplexSequence(Func<TSeq, Composite<T>> factory, params TSeq[] elements)
        : this(factory, elements.AsEnumerable())
    {
    }
}

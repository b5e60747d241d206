namespace Common.Logging;

/// <summary>One thread's names for what it is doing.</summary>
#pragma warning disable CA1711 // it is a stack, though not a collection
public sealed class ContextStack
#pragma warning restore CA1711
{
    private static readonly string[] DefaultContextContents = ["NULL"];

    private readonly Stack<string> stack = new();

    /// <summary>Disposing the result takes the name away, with all that were pushed after it.</summary>
    public IDisposable Push(string content)
    {
        stack.Push(content);
        return new Context(this, stack.Count);
    }

    public void Pop(int index)
    {
        while (stack.Count >= index)
            stack.Pop();
    }

    /// <summary>The newest name first; never empty.</summary>
    public IReadOnlyCollection<string> GetContextContents() =>
        stack.Count == 0 ? DefaultContextContents : stack.ToArray();

    private sealed class Context(ContextStack parentStack, int index) : IDisposable
    {
        public void Dispose() => parentStack.Pop(index);
    }
}

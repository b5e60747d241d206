namespace Common.Utility;

/// <summary>Counts down to the moment when the last of several threads is done.</summary>
public sealed class InterlockerCounter(int init)
{
    private int counter = init;

    public void Increment() => Interlocked.Increment(ref counter);

    /// <returns>Whether this call reached zero.</returns>
    public bool Decrement() => Interlocked.Decrement(ref counter) == 0;
}

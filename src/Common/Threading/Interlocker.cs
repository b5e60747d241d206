namespace Common.Utility;

/// <summary>A busy mark that nobody waits for: it refuses a second start while one runs.</summary>
public sealed class Interlocker
{
    private int counter;

    public bool TryLock() => Interlocked.CompareExchange(ref counter, 1, 0) == 0;

    /// <summary>Frees the mark, also if another thread set it.</summary>
    public void Unlock() => Interlocked.Exchange(ref counter, 0);
}

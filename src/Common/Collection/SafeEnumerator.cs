/*
 * Enters the lock before the inner enumerator is made and leaves it on the first Dispose. Monitor
 * locks belong to a thread, so the constructing thread must also dispose.
 */
using System.Collections;

namespace Common.Collection;

/// <summary>Walks a sequence while holding its owner's lock, from construction until it is disposed.</summary>
public sealed class SafeEnumerator<T> : IEnumerator<T>
{
    private readonly IEnumerator<T> innerEnumerator;
    private object? syncRoot;

    public SafeEnumerator(IEnumerable<T> enumerable, object locker)
    {
        ArgumentNullException.ThrowIfNull(enumerable);
        Monitor.Enter(locker);
        try
        {
            innerEnumerator = enumerable.GetEnumerator();
            // Set last: if GetEnumerator throws, this stays null and the finally block releases
            // the lock.
            syncRoot = locker;
        }
        finally
        {
            if (syncRoot is null)
                Monitor.Exit(locker);
        }
    }

    public T Current => innerEnumerator.Current;

    object? IEnumerator.Current => Current;

    public bool MoveNext() => innerEnumerator.MoveNext();

    public void Reset() => innerEnumerator.Reset();

    public void Dispose()
    {
        if (syncRoot is not { } held)
            return;

        // Makes a second Dispose do nothing, so the lock is left once.
        syncRoot = null;
        Monitor.Exit(held);
        innerEnumerator.Dispose();
    }
}

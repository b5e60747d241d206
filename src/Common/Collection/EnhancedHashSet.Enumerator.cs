/*
 * A struct enumerator that steps through the slots below touched and skips the free ones. It
 * remembers the set's generation from its creation; MoveNext, Reset and the untyped Current check
 * it first and throw once an element was added or removed or the set was cleared. Dispose lets go
 * of the set, after which the same calls throw ObjectDisposedException.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Common.Collection;

public partial class EnhancedHashSet<T>
{
    /// <summary>Walks the set in slot order and fails once the set has changed.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        private readonly int stamp;
        private EnhancedHashSet<T>? hashset;
        /// <summary>
        /// 0 before the first step, then the slot to try next, and -1 after the end.
        /// </summary>
        private int next;

        internal Enumerator(EnhancedHashSet<T> hashset)
        {
            this.hashset = hashset;
            stamp = hashset.generation;
            Current = default!;
        }

        public T Current { get; private set; }

        readonly object? IEnumerator.Current
        {
            get
            {
                CheckState();
                // Above 0 only while an element is current; the typed Current makes no such check.
                return next > 0 ? Current : throw new InvalidOperationException("Current is not valid");
            }
        }

        public bool MoveNext()
        {
            CheckState();
            if (next < 0)
                return false;

            while (next < hashset.touched)
            {
                int slot = next++;
                if (hashset.IsUsed(slot))
                {
                    Current = hashset.slots[slot];
                    return true;
                }
            }

            next = -1;
            return false;
        }

        void IEnumerator.Reset()
        {
            CheckState();
            next = 0;
        }

        public void Dispose() => hashset = null;

        [MemberNotNull(nameof(hashset))]
        private readonly void CheckState()
        {
            if (hashset is null)
                throw new ObjectDisposedException(null);
            if (hashset.generation != stamp)
                throw new InvalidOperationException("HashSet have been modified while it was iterated over");
        }
    }
}

/*
 * Pins down how EnhancedHashSet orders its items, grows, compares and fails. Its order is that of
 * its slots, and a freed slot is filled again before a new one is used, so many tests add letters
 * with Letters, change the set and read the slots back with Text. Two comparers at the end force
 * shared hashes, and one of them can be made to throw.
 */
using Common.Collection;

namespace Common.Tests;

public sealed class EnhancedHashSetTest
{
    [Test]
    public void FreedSlotsAreTakenAgainTheLastFreedFirst()
    {
        // Removing b frees slot 1, which d takes. Then slots 0 and 2 are freed in that order, so e
        // takes 2 and f takes 0.
        var set = Letters("abc");
        set.Remove('b');
        set.Add('d');
        Assert.That(Text(set), Is.EqualTo("adc"));

        set.Remove('a');
        set.Remove('c');
        set.Add('e');
        set.Add('f');
        Assert.That(Text(set), Is.EqualTo("fde"));
    }

    [Test]
    public void KeepsItsOrderThroughAnyHistory()
    {
        // The fixed seed repeats the same history in each run. The list slots and the stack free
        // are a plain model of the set: null marks a hole, and the stack gives back the last one
        // freed.
        var random = new Random(1);
        var set = new EnhancedHashSet<int>(new FewHashes());
        List<int?> slots = [];
        Stack<int> free = new();
        for (int step = 0; step < 5000; step++)
        {
            int item = random.Next(400);
            int slot = slots.IndexOf(item);
            // Three steps in five add and two remove, so the set fills up while holes keep
            // appearing. A slot below 0 means that the item is absent, which decides what Add and
            // Remove must return.
            if (random.Next(5) < 3)
            {
                Assert.That(set.Add(item), Is.EqualTo(slot < 0));
                if (slot < 0 && free.TryPop(out int freed))
                    slots[freed] = item;
                else if (slot < 0)
                    slots.Add(item);
            }
            else
            {
                Assert.That(set.Remove(item), Is.EqualTo(slot >= 0));
                if (slot >= 0)
                {
                    slots[slot] = null;
                    free.Push(slot);
                }
            }

            // The model isn't touched here, so trimming must keep the order, the holes and the
            // order in which they are filled.
            if (step % 500 == 0)
                set.TrimExcess();
        }

        Assert.That(set, Is.EqualTo(slots.OfType<int>()));
        // Compares the stored count with the items that are both met on a walk and found by a
        // lookup.
        Assert.That(set, Has.Count.EqualTo(set.Count(set.Contains)));
    }

    /// <summary>
    /// The thresholds are nine tenths of the size, rounded down: 11 gives 9.9 and so 9. Apart from
    /// capacity 0, the threshold is just the capacity asked for.
    /// </summary>
    [TestCase(0, 2, 1)]
    [TestCase(9, 11, 9)]
    [TestCase(10, 12, 10)]
    [TestCase(100, 112, 100)]
    public void HoldsWhatItWasMadeForWithoutGrowing(int capacity, int size, int threshold)
    {
        var set = new EnhancedHashSet<int>(capacity);
        Assert.That((set.Size, set.Threshold), Is.EqualTo((size, threshold)));
    }

    [Test]
    public void GrowsAlongThePrimes()
    {
        // Where hides the length of the range, so the set can't make room for 11 items beforehand.
        // Nine tenths of 37 is 33.3, hence 33.
        var set = new EnhancedHashSet<int>(Enumerable.Range(0, 11).Where(_ => true));
        Assert.That((set.Size, set.Threshold), Is.EqualTo((37, 33)));
        // A number between two primes of the table goes up, 12 to 19, but one past 13845163 comes
        // back down to it.
        Assert.That(
            new[] { 0, 11, 12, 13845163, 13845164 }.Select(HashPrimeNumbers.ToPrime),
            Is.EqualTo([11, 11, 19, 13845163, 13845163]));
    }

    [Test]
    public void NullIsAnItemThatTheComparerNeverSees()
    {
        // The comparer would throw on hashing null, so the test passes only if the set deals with
        // null itself. The item "a" has hash 0.
        var set = new EnhancedHashSet<string?>(new ZeroHash()) { "a" };
        Assert.That(set.Contains(null), Is.False);
        Assert.That(set.Add(null), Is.True);
        Assert.That(set.Add(null), Is.False);
        Assert.That(set.Contains("a"), Is.True);
        Assert.That(set.Remove(null), Is.True);
        Assert.That(set, Is.EqualTo(["a"]));
    }

    [Test]
    public void AFailingComparerLeavesTheSetAsItWas()
    {
        var comparer = new ZeroHash();
        var set = new EnhancedHashSet<string?>(["a", "b"], comparer);
        // Two hashes succeed and the third throws, so Add fails after it has begun its work and
        // not at its first call.
        comparer.CallsUntilFailure = 2;
        Assert.That(() => set.Add("c"), Throws.InvalidOperationException);
        // Lifted again, because the lookup below needs the comparer.
        comparer.CallsUntilFailure = int.MaxValue;
        Assert.That(set, Has.Count.EqualTo(2));
        Assert.That(set, Is.EqualTo(["a", "b"]));
        Assert.That(set.Contains("b"), Is.True);
    }

    [Test]
    public void AWalkEndsWhenTheSetHasChangedButNotWhenItGrew()
    {
        var set = Letters("abc");
        using (var walk = set.GetEnumerator())
        {
            walk.MoveNext();
            // Trimming between two steps doesn't count as a change, so the walk goes on to b.
            set.TrimExcess();
            Assert.That(walk.MoveNext(), Is.True);
            Assert.That(walk.Current, Is.EqualTo('b'));
        }

        Assert.That(
            () =>
            {
                // The first removal succeeds; the walk notices it at its next step.
                foreach (char letter in set)
                    set.Remove(letter);
            },
            Throws.InvalidOperationException.With.Message.EqualTo(
                "HashSet have been modified while it was iterated over"));
    }

    [Test]
    public void SetOperationsKeepTheSlots()
    {
        var set = Letters("abcd");
        // Frees slot 0 and then slot 2, whatever the order of the argument, so e takes 2 and f
        // takes 0.
        set.IntersectWith("db");
        set.Add('e');
        set.Add('f');
        Assert.That(Text(set), Is.EqualTo("fbed"));

        set = Letters("abc");
        // The second c must not put the letter back: repeats in the argument count once. x takes
        // the slot that c left.
        set.SymmetricExceptWith("cxc");
        Assert.That(Text(set), Is.EqualTo("abx"));

        set.UnionWith("yay");
        set.ExceptWith("b");
        Assert.That(Text(set), Is.EqualTo("axy"));
    }

    [Test]
    public void ASetWithoutItselfIsEmpty()
    {
        // Here the argument is the set that is being changed, so walking it while removing would
        // run into the check for changes.
        var set = Letters("ab");
        set.ExceptWith(set);
        Assert.That(set, Is.Empty);

        set = Letters("ab");
        // The view reads from the same set, so the same has to hold when the set comes wrapped.
        set.SymmetricExceptWith(new ReadOnlyEnhancedHashSet<char>(set));
        Assert.That(set, Is.Empty);
    }

    /// <summary>
    /// The relations have to be listed in the order of the answers below, as they are compared as
    /// one text. In the first case the repeated b makes no difference, and two empty sets don't
    /// overlap.
    /// </summary>
    [TestCase("ab", "bab", "equal subset superset overlaps")]
    [TestCase("ab", "abc", "subset proper-subset overlaps")]
    [TestCase("abc", "ca", "superset proper-superset overlaps")]
    [TestCase("", "a", "subset proper-subset")]
    [TestCase("", "", "equal subset superset")]
    [TestCase("ab", "bc", "overlaps")]
    public void ComparesWithSequences(string one, string other, string relations)
    {
        var set = Letters(one);
        (string, bool)[] answers =
        [
            ("equal", set.SetEquals(other)),
            ("subset", set.IsSubsetOf(other)), ("proper-subset", set.IsProperSubsetOf(other)),
            ("superset", set.IsSupersetOf(other)), ("proper-superset", set.IsProperSupersetOf(other)),
            ("overlaps", set.Overlaps(other)),
        ];
        Assert.That(
            string.Join(' ', answers.Where(answer => answer.Item2).Select(answer => answer.Item1)),
            Is.EqualTo(relations));
    }

    [Test]
    public void WholeSetsAreComparedWhateverTheirOrder()
    {
        // Equal sets must also have equal hash codes, even if their slots differ.
        var comparer = EnhancedHashSet<char>.CreateSetComparer();
        Assert.That(comparer.Equals(Letters("abc"), Letters("cab")), Is.True);
        Assert.That(comparer.GetHashCode(Letters("abc")), Is.EqualTo(comparer.GetHashCode(Letters("cab"))));
        Assert.That(comparer.Equals(Letters("abc"), Letters("abd")), Is.False);
    }

    [Test]
    public void IsRestoredWithItsOrder()
    {
        var set = Letters("abc");
        set.TrimExcess();
        set.Remove('a');
        // Slot 0 is empty when the data is taken, and the order of the rest has to survive. With
        // two items left, the restored generation is expected to be two higher.
        var restored = new EnhancedHashSet<char>(set.GetObjectData());
        Assert.That(Text(restored), Is.EqualTo("bc"));
        Assert.That((restored.Size, restored.Generation), Is.EqualTo((set.Size, set.Generation + 2)));
    }

    [Test]
    public void CopiesAsMuchAsWasAskedFor()
    {
        char[] array = ['-', '-', '-', '-'];
        // Starts at index 1 and copies two of the three items.
        Letters("abc").CopyTo(array, 1, 2);
        Assert.That(new string(array), Is.EqualTo("-ab-"));
        // Index 4 is the end of the array and is allowed when there is nothing to copy; 5 lies
        // beyond it and is refused even then. Three items from index 2 don't fit into four places.
        Assert.That(() => new EnhancedHashSet<char>().CopyTo(array, 4), Throws.Nothing);
        Assert.That(() => new EnhancedHashSet<char>().CopyTo(array, 5), Throws.ArgumentException);
        Assert.That(() => Letters("abc").CopyTo(array, 2), Throws.ArgumentException);
    }

    [Test]
    public void AViewFollowsItsSetAndACopyDoesNot()
    {
        var set = Letters("a");
        var view = new ReadOnlyEnhancedHashSet<char>(set);
        var copy = new ReadOnlyEnhancedHashSet<char>(set, getAsCopy: true);
        set.Add('b');
        // Adds to a separate set, so c shows up neither in the view nor in the set.
        view.GetCopy().Add('c');
        Assert.That((Text(view), Text(copy)), Is.EqualTo(("ab", "a")));
        Assert.That(() => view.Add('x'), Throws.TypeOf<NotSupportedException>());
    }

    private static EnhancedHashSet<char> Letters(string letters) => new(letters);

    private static string Text(IEnumerable<char> letters) => string.Concat(letters);

    /// <summary>
    /// Puts eight of the 400 numbers on each hash, such as 3, 53 and so on up to 353, so that
    /// lookups have to tell them apart by Equals.
    /// </summary>
    private sealed class FewHashes : IEqualityComparer<int>
    {
        public bool Equals(int x, int y) => x == y;

        public int GetHashCode(int obj) => obj % 50;
    }

    private sealed class ZeroHash : IEqualityComparer<string?>
    {
        public int CallsUntilFailure { get; set; } = int.MaxValue;

        public bool Equals(string? x, string? y) => x!.Equals(y, StringComparison.Ordinal);

        /// <summary>
        /// Words of one letter all get 0. The counter drops with each call, so a value of 2 lets
        /// two calls pass.
        /// </summary>
        public int GetHashCode(string? obj) => CallsUntilFailure-- > 0 ? obj!.Length - 1 : throw new InvalidOperationException();
    }
}

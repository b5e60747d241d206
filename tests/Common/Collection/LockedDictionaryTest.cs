/*
 * Checks the contracts of SafeDictionary, SafeEnumerator and SafeAutoDictionary. The locking tests
 * set the test's own thread, which walks the collection, against pool tasks that try to add an
 * entry or take the lock, and a timed wait tells whether they got through. A walk over the map
 * owns the lock from its first MoveNext to its Dispose, so the order of those calls is what is
 * being tested.
 */
using Common.Collection;

namespace Common.Tests;

public sealed class LockedDictionaryTest
{
    /// <summary>
    /// How long a task is watched before it counts as blocked. Waits that should succeed get five
    /// seconds instead, so a slow machine does not fail them.
    /// </summary>
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(50);

    [Test]
    public void IsWalkedInSlotOrder()
    {
        var map = new SafeDictionary<char, int> { { 'a', 1 }, { 'b', 2 }, { 'c', 3 } };
        // Freed slots are reused last in, first out: 'e' takes the slot of 'c' and 'f' that of
        // 'a', so the walk gives f, b, e. Setting 'b' keeps its slot.
        map.Remove('a');
        map.Remove('c');
        map.Add('e', 5);
        map.Add('f', 6);
        map['b'] = 7;
        Assert.That(map, Is.EqualTo(new KeyValuePair<char, int>[] { new('f', 6), new('b', 7), new('e', 5) }));
        Assert.That(map.Keys, Is.EqualTo("fbe"));
    }

    [Test]
    public void AddingNeverReplacesAndSettingDoes()
    {
        var map = new SafeDictionary<string, int> { { "a", 1 }, { "a", 2 } };
        Assert.That(map["a"], Is.EqualTo(1));
        // TrySetValue returns the value that is stored afterwards: the old 1 for "a", the new 3
        // for "b".
        Assert.That(map.TrySetValue("a", 3), Is.EqualTo(1));
        Assert.That(map.TrySetValue("b", 3), Is.EqualTo(3));
        map.SetValue("a", 4);
        Assert.That(map["a"], Is.EqualTo(4));
        // A pair is removed only if its value matches too, and "a" holds 4 by now.
        Assert.That(map.Remove(new KeyValuePair<string, int>("a", 1)), Is.False);
        Assert.That(() => map["c"], Throws.TypeOf<KeyNotFoundException>());
    }

    [Test]
    public void AWalkKeepsOtherThreadsOutFromItsFirstStepToItsEnd()
    {
        var map = new SafeDictionary<int, int> { { 1, 1 }, { 2, 2 } };
        using (var walk = map.GetEnumerator())
        {
            // Getting the enumerator takes no lock yet, so this add goes through.
            Assert.That(AddElsewhere(3).Wait(TimeSpan.FromSeconds(5)), Is.True);
            walk.MoveNext();
            var waiting = AddElsewhere(4);
            Assert.That(waiting.Wait(Moment), Is.False);
            // Count answers while the walk holds the lock, and the waiting add is not in it.
            Assert.That(Task.Run(() => map.Count).Result, Is.EqualTo(3));
            walk.Dispose();
            Assert.That(waiting.Wait(TimeSpan.FromSeconds(5)), Is.True);
        }

        Assert.That(
            () =>
            {
                // Here the walking thread itself changes the map. The walk has to fail, and
                // foreach then disposes the enumerator, which frees the lock for the add below.
                foreach (var (key, _) in map)
                    map.Add(key + 10, 0);
            },
            Throws.InvalidOperationException);
        Assert.That(AddElsewhere(5).Wait(TimeSpan.FromSeconds(5)), Is.True, "the failed walk gave its lock back");

        Task AddElsewhere(int key) => Task.Run(() => map.Add(key, 0));
    }

    [Test]
    public void ASafeEnumeratorHoldsItsLockUntilItIsDisposed()
    {
        object locker = new();
        var walk = new SafeEnumerator<int>([1], locker);
        while (walk.MoveNext())
            Assert.That(walk.Current, Is.EqualTo(1));
        // Running out of items does not release the lock; only Dispose does, and a second Dispose
        // must do no harm.
        Assert.That(IsFree(), Is.False);
        walk.Dispose();
        Assert.That(IsFree(), Is.True);
        Assert.That(walk.Dispose, Throws.Nothing);

        bool IsFree() => Task.Run(() =>
        {
            bool taken = Monitor.TryEnter(locker);
            if (taken)
                Monitor.Exit(locker);
            return taken;
        }).Result;
    }

    [Test]
    public void ReadingMakesWhatIsMissing()
    {
        var map = new SafeAutoDictionary<string, List<int>>();
        Assert.That(map.ContainsKey("a"), Is.False);
        map["a"].Add(1);
        Assert.That(map["a"], Is.EqualTo([1]));
        // TryGetValue also makes the missing value and so reports true, whereas ContainsKey makes
        // nothing.
        Assert.That(map.TryGetValue("b", out var made), Is.True);
        Assert.That(map["b"], Is.SameAs(made));
        Assert.That(() => map.Add("c", []), Throws.TypeOf<NotSupportedException>());
        Assert.That(() => map["a"] = [], Throws.TypeOf<NotSupportedException>());
        Assert.That(map, Has.Count.EqualTo(2));

        var shared = new List<int>[16];
        // Sixteen racing reads of one missing key must all get the same list.
        Parallel.For(0, shared.Length, i => shared[i] = map["shared"]);
        Assert.That(shared.Distinct().Count(), Is.EqualTo(1));
    }
}

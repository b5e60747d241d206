/*
 * A List that draws an element or shuffles itself in place, with indexes from RandomHelper.
 */
using Common.Utility;

namespace Common.Collection;

/// <summary>A list that can be drawn from and shuffled.</summary>
public class RandomList<T> : List<T>
{
    public RandomList() { }

    public RandomList(int capacity) : base(capacity) { }

    public RandomList(IEnumerable<T> collection) : base(collection) { }

    public T GetRandom() => this[RandomHelper.GetRandomInteger(0, Count)];

    public void Shuffle()
    {
        // Fills the list from the back: each round settles position n - 1. Lists of zero or one
        // element are left alone.
        for (int n = Count; n > 1; n--)
        {
            int k = RandomHelper.GetRandomInteger(0, n);
            (this[k], this[n - 1]) = (this[n - 1], this[k]);
        }
    }
}

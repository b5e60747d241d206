/*
 * Picks the table size when EnhancedHashSet grows: the first tabled value that is not below the
 * request, else a prime found by trial division.
 */
namespace Common.Collection;

/// <summary>Table sizes of <see cref="EnhancedHashSet{T}"/>.</summary>
internal static class HashPrimeNumbers
{
    private static readonly int[] PrimeTable =
    [
        11, 19, 37, 73, 109, 163, 251, 367, 557, 823, 1237, 1861, 2777, 4177, 6247, 9371, 14057, 21089, 31627,
        47431, 71143, 106721, 160073, 240101, 360163, 540217, 810343, 1215497, 1823231, 2734867, 4102283, 6153409,
        9230113, 13845163,
    ];

    /// <summary>
    /// A table of 12 slots asks for 2 * 12 + 1 = 25 and gets 37.
    /// </summary>
    public static int ToPrime(int x)
    {
        foreach (int prime in PrimeTable)
        {
            if (x <= prime)
                return prime;
        }

        return CalcPrime(x);
    }

    /// <summary>The next prime from one or two below <paramref name="x"/> upward.</summary>
    public static int CalcPrime(int x)
    {
        // Starts on an odd number, so that steps of two skip the even ones: 24 and 25 both start
        // at 23.
        for (long i = (x & ~1) - 1; i < int.MaxValue; i += 2)
        {
            if (TestPrime((int)i))
                return (int)i;
        }

        return x;
    }

    public static bool TestPrime(int x)
    {
        if ((x & 1) == 0)
            return x == 2;

        // A composite number has a divisor no larger than its root.
        int top = (int)System.Math.Sqrt(x);
        for (int divisor = 3; divisor <= top; divisor += 2)
        {
            if (x % divisor == 0)
                return false;
        }

        return true;
    }
}

namespace Common.Math;

public static class Optimize
{
    private const long ExhaustiveUpTo = 999_999;

    /// <summary>
    /// Finds a pair with (n * mul) >> shift = n / div for every n up to max. Above a million the pair is proven at the
    /// three dividends that fail first.
    /// </summary>
    /// <returns>False when the divisor is zero or no pair was found; mul and shift then mean nothing.</returns>
    public static bool FindMulShift(long max, long div, out long mul, out int shift)
    {
        mul = -1;
        shift = -1;
        if (div == 0)
            return false;

        max = max < 0 ? -max : max;
        div = div < 0 ? -div : div;
        if (max < div)
        {
            mul = 0;
            shift = 0;
            return true;
        }

        for (int power = 0; power < 64; power++)
        {
            if (div == 1L << power)
            {
                mul = 1;
                shift = power;
                return true;
            }
        }

        for (shift = 1; shift <= 62; shift++)
        {
            long product = 1L << shift;
            if (product <= div)
                continue;

            mul = (product / div) + 1;
            if (Replaces(max, div, mul, shift))
                return true;
        }

        return false;
    }

    private static bool Replaces(long max, long div, long mul, int shift)
    {
        if (max > ExhaustiveUpTo)
        {
            long next = ((max / div) + 1) * div;
            return Same(next - 1) && Same(next) && Same(max);
        }

        for (long n = max; n > 0; n--)
        {
            if (!Same(n))
                return false;
        }

        return true;

        bool Same(long n) => n / div == (n * mul) >> shift;
    }
}

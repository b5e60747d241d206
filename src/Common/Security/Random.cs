/*
 * Adds up a linear congruential, an xorshift and a multiply-with-carry generator to get 32-bit
 * numbers, from which the overrides make integers, bytes and fractions. The seed sets x alone; the
 * other state starts fixed. Each draw changes the state without a lock, so results depend on the
 * exact order and number of draws.
 */
using System.Buffers.Binary;

namespace Common.Cryptography;

/// <summary>
/// The JKISS generator: the same numbers from the same seed on every platform and in every version. Not for secrets.
/// </summary>
public class Random : System.Random
{
    private uint x;
    /// <summary>
    /// Must not be zero, since the shifts would keep it zero for ever.
    /// </summary>
    private uint y = 987654321;
    private uint z = 43219876;
    private uint c = 6543217;

    public Random() : this(Environment.TickCount) { }

    public Random(int seed) => x = unchecked((uint)seed);

    public override int Next(int minValue, int maxValue)
    {
        CheckOrder(minValue, maxValue);
        // The wrapped difference is right even beyond int.MaxValue: the full span of int gives
        // 4294967295.
        uint range = unchecked((uint)(maxValue - minValue));
        // A range of 0 or 1 draws no number. From -5 to 5 the range is 10, and a draw of 23 gives
        // -5 + 3 = -2.
        return range < 2 ? minValue : unchecked((int)(minValue + (JKiss() % range)));
    }

    public override int Next(int maxValue)
    {
        CheckOrder(0, maxValue);
        // Zero draws no number but 1 does, unlike with two bounds; changing that would shift all
        // later results.
        return maxValue == 0 ? 0 : (int)(JKiss() % (uint)maxValue);
    }

    public override int Next()
    {
        int value;
        do
        {
            // int.MinValue is drawn again, because Abs would overflow on it.
            value = unchecked((int)JKiss());
        }
        while (value == int.MinValue);
        return System.Math.Abs(value);
    }

    public override void NextBytes(byte[] buffer)
    {
        ArgumentNullException.ThrowIfNull(buffer);
        NextBytes(buffer.AsSpan());
    }

    public override void NextBytes(Span<byte> buffer)
    {
        for (; buffer.Length >= 4; buffer = buffer[4..])
            BinaryPrimitives.WriteUInt32BigEndian(buffer, JKiss());
        if (buffer.IsEmpty)
            return;

        // The last one to three bytes take the low end first, unlike the whole words above:
        // 0x11223344 gives 44, 33, 22.
        uint rest = JKiss();
        for (int index = 0; index < buffer.Length; index++, rest >>= 8)
            buffer[index] = (byte)rest;
    }

    public override double NextDouble() => Sample();

    protected override double Sample()
    {
        ulong high = JKiss() >> 6;
        ulong low = JKiss() >> 5;
        // 26 high and 27 low bits make a 53-bit integer, which a double holds exactly, so the
        // result stays below 1.
        return ((high << 27) + low) * System.Math.ScaleB(1, -53);
    }

    internal uint JKiss()
    {
        unchecked
        {
            x = (314527869 * x) + 1234567;
            y ^= y << 5;
            y ^= y >> 7;
            y ^= y << 22;
            // The sum fits 64 bits; its low half is the next z and its high half the next carry.
            ulong t = (4294584393UL * z) + c;
            z = (uint)t;
            c = (uint)(t >> 32);
            return x + y + z;
        }
    }

    private static void CheckOrder(int minValue, int maxValue)
    {
        if (maxValue < minValue)
            throw new ArgumentOutOfRangeException(nameof(maxValue), "Maximum value is less than minimal value.");
    }
}

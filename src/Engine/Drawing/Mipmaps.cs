using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A picture and its smaller copies, each half as large as the one before, down to a single pixel. They are on their way to the graphics
/// card and lie outside the managed heap: as arrays they would soon be rubbish, and collecting it would hold up the game.
/// </summary>
public sealed unsafe class Mipmaps : IDisposable
{
    private readonly List<(int Width, int Height, int Start)> levels = [];
    private byte* pixels;

    public Mipmaps(Picture picture) : this(picture.Width, picture.Height, picture.Depth)
    {
        picture.PremultipliedRgba.AsSpan(0, this[0].Length).CopyTo(this[0]);
        Shrink();
    }

    /// <param name="depth">See <see cref="Picture.Depth"/>.</param>
    internal Mipmaps(int width, int height, int depth)
    {
        Depth = depth;
        int length = 0;
        for (; ; (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2)))
        {
            levels.Add((width, height, length));
            length += width * height * depth;
            if ((width, height) == (1, 1))
                break;
        }
        pixels = (byte*)NativeMemory.Alloc((nuint)length);
    }

    // A picture may be read that nobody draws any more.
    ~Mipmaps() => Free();

    public int Depth { get; }

    public int Count => levels.Count;

    /// <summary>The pixels of a level, 0 being the picture itself.</summary>
    public Span<byte> this[int level] => new(pixels + levels[level].Start, levels[level].Width * levels[level].Height * Depth);

    public (int Width, int Height) SizeOf(int level) => (levels[level].Width, levels[level].Height);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes the smaller copies.</summary>
    internal void Shrink()
    {
        for (int level = 1; level < Count; level++)
        {
            var ((fromWidth, fromHeight), (width, height)) = (SizeOf(level - 1), SizeOf(level));
            int stride = fromWidth * Depth;
            for (int y = 0; y < height; y++)
            {
                var upper = this[level - 1].Slice(y * 2 * stride, stride);
                var lower = this[level - 1].Slice(Math.Min(y * 2 + 1, fromHeight - 1) * stride, stride);
                var line = this[level].Slice(y * width * Depth, width * Depth);
                if (Depth == 1)
                    Halve<byte>(upper, lower, line);
                else
                    Halve<uint>(upper, lower, line);
            }
        }
    }

    // It runs while the game starts, before the runtime has found out what is worth optimising.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Halve<TPixel>(Span<byte> upperBytes, Span<byte> lowerBytes, Span<byte> lineBytes)
        where TPixel : unmanaged, IBinaryInteger<TPixel>
    {
        var upper = MemoryMarshal.Cast<byte, TPixel>(upperBytes);
        var lower = MemoryMarshal.Cast<byte, TPixel>(lowerBytes);
        var line = MemoryMarshal.Cast<byte, TPixel>(lineBytes);
        for (int x = 0; x < line.Length; x++)
        {
            int next = Math.Min(x * 2 + 1, upper.Length - 1);
            line[x] = TPixel.CreateTruncating(Average(uint.CreateTruncating(upper[x * 2]), uint.CreateTruncating(upper[next]),
                uint.CreateTruncating(lower[x * 2]), uint.CreateTruncating(lower[next])));
        }
    }

    /// <summary>Of all four channels, two of them at a time.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Average(uint a, uint b, uint c, uint d)
    {
        const uint two = 0x00FF00FF, half = 0x00020002;
        uint even = (a & two) + (b & two) + (c & two) + (d & two) + half;
        uint odd = (a >> 8 & two) + (b >> 8 & two) + (c >> 8 & two) + (d >> 8 & two) + half;
        return even >> 2 & two | (odd >> 2 & two) << 8;
    }

    private void Free()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }
}

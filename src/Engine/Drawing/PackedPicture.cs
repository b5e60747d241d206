using System.IO.Compression;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Pixels as the game's own files hold them: quicker to read than PNG, because the bands of rows are unpacked side by side
/// and each row is only the difference to the one above.
/// </summary>
/// <param name="path">The file.</param>
/// <param name="start">Where in the file the picture begins.</param>
/// <param name="depth">The <see cref="Picture.Depth"/> of what was written.</param>
internal sealed class PackedPicture(string path, long start, int width, int height, int depth = 4)
{
    private const int RowsPerBand = 128;

    public static void Write(BinaryWriter file, Picture picture)
    {
        byte[][] bands = [.. Enumerable.Range(0, CountBands(picture.Height)).AsParallel().AsOrdered().Select(band => Pack(picture, band))];
        file.Write(picture.Width);
        file.Write(picture.Height);
        foreach (byte[] band in bands)
            file.Write(band.Length);
        foreach (byte[] band in bands)
            file.Write(band);
    }

    /// <exception cref="AssetException">The file is damaged, or of another version.</exception>
    public static T Open<T>(string file, Func<BinaryReader, T> read)
    {
        using var data = new BinaryReader(File.OpenRead(file));
        try
        {
            return read(data);
        }
        catch (Exception failure) when (failure is not OutOfMemoryException)
        {
            throw new AssetException(ContentFolder.DescribeDamage(file), failure) { DamagedFile = file };
        }
    }

    public static (int Width, int Height) ReadSize(BinaryReader file) => (file.ReadInt32(), file.ReadInt32());

    public int Width => width;

    public int Height => height;

    public Picture Read()
    {
        byte[] pixels = GC.AllocateUninitializedArray<byte>(width * height * depth);
        ReadInto(() => pixels);
        return new Picture(width, height, pixels) { Depth = depth };
    }

    /// <summary>The picture and its smaller copies.</summary>
    public Mipmaps ReadMipmaps()
    {
        var mipmaps = new Mipmaps(width, height, depth);
        ReadInto(() => mipmaps[0]);
        mipmaps.Shrink();
        return mipmaps;
    }

    private void ReadInto(Func<Span<byte>> pixels) => Open(path, file =>
    {
        file.BaseStream.Position = start;
        // Pixels are read long after the measures, and the file may have been built anew since: any bytes may lie here.
        if (ReadSize(file) != (width, height))
            throw new InvalidDataException($"No picture of {width} x {height} pixels begins at {start}.");
        int[] lengths = new int[CountBands(height)];
        file.BaseStream.ReadExactly(MemoryMarshal.AsBytes(lengths.AsSpan()));
        long[] starts = new long[lengths.Length];
        starts[0] = file.BaseStream.Position;
        for (int band = 1; band < starts.Length; band++)
            starts[band] = starts[band - 1] + lengths[band - 1];
        return Parallel.For(0, starts.Length, band => Unpack(starts[band], Rows(pixels(), width * depth, height, band), width * depth));
    });

    private static int CountBands(int height) => (height + RowsPerBand - 1) / RowsPerBand;

    private static Span<byte> Rows(Span<byte> pixels, int stride, int height, int band)
    {
        int first = band * RowsPerBand, count = Math.Min(RowsPerBand, height - first);
        return pixels.Slice(first * stride, count * stride);
    }

    private static byte[] Pack(Picture picture, int band)
    {
        int stride = picture.Width * picture.Depth;
        byte[] rows = Rows(picture.PremultipliedRgba, stride, picture.Height, band).ToArray();
        for (int i = rows.Length - 1; i >= stride; i--)
            rows[i] -= rows[i - stride];
        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal))
            deflate.Write(rows);
        return packed.ToArray();
    }

    // Each band is read through a stream of its own: nothing is allocated that would soon be rubbish.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Unpack(long start, Span<byte> rows, int stride)
    {
        using var file = File.OpenRead(path);
        file.Position = start;
        using var deflate = new DeflateStream(file, CompressionMode.Decompress);
        deflate.ReadExactly(rows);
        for (int row = stride; row < rows.Length; row += stride)
        {
            var above = rows.Slice(row - stride, stride);
            var line = rows.Slice(row, stride);
            int i = 0;
            for (; i + Vector<byte>.Count <= stride; i += Vector<byte>.Count)
                (new Vector<byte>(above[i..]) + new Vector<byte>(line[i..])).CopyTo(line[i..]);
            for (; i < stride; i++)
                line[i] += above[i];
        }
    }
}

/*
 * Draws one figure at several sizes, encodes each as PNG and packs them into an icon container
 * chosen by the file's extension. The Windows form lists all pictures in a directory before their
 * data, while the Mac form puts a small header before each picture. Both are built in memory and
 * written in one go.
 */
using System.Buffers.Binary;
using System.Text;
using SkiaSharp;

namespace UiArt;

/// <summary>The program's icon as desktops want it: several sizes as PNG in one file.</summary>
internal static class AppIcon
{
    private static readonly int[] WindowsSizes = [16, 32, 48, 64, 128, 256];

    private static readonly (string Kind, int Size)[] MacSizes = [("ic07", 128), ("ic08", 256), ("ic09", 512)];

    /// <summary>
    /// Any extension other than exactly ".icns" gets the Windows form.
    /// </summary>
    public static void Write(string file, Figure figure) =>
        File.WriteAllBytes(file, Path.GetExtension(file) == ".icns" ? Mac(figure) : Windows(figure));

    private static byte[] Windows(Figure figure)
    {
        byte[][] pictures = [.. WindowsSizes.Select(size => Png(figure, size))];
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        // The header is a reserved 0, type 1 for an icon, and the number of pictures, all
        // little-endian as BinaryWriter writes them.
        writer.Write((ushort)0);
        writer.Write((ushort)1);
        writer.Write((ushort)pictures.Length);
        // Picture data begins after the 6-byte header and 16 bytes for each entry: 6 + 16 * 6 =
        // 102 for six sizes.
        int start = 6 + (16 * pictures.Length);
        for (int i = 0; i < pictures.Length; i++)
        {
            // 256 is written as 0.
            writer.Write((byte)WindowsSizes[i]);
            writer.Write((byte)WindowsSizes[i]);
            // Two bytes in one: no palette colours, and a reserved 0. One colour plane and 32 bits
            // per pixel follow.
            writer.Write((ushort)0);
            writer.Write((ushort)1);
            writer.Write((ushort)32);
            writer.Write(pictures[i].Length);
            writer.Write(start);
            start += pictures[i].Length;
        }
        // Must keep the order of the directory, since the offsets were summed in it.
        foreach (byte[] picture in pictures)
            writer.Write(picture);
        return stream.ToArray();
    }

    private static byte[] Mac(Figure figure)
    {
        using var stream = new MemoryStream();
        // The total length is not known yet, so this header is patched at byte 4 once everything
        // is written.
        Chunk("icns", 0);
        foreach (var (kind, size) in MacSizes)
        {
            byte[] picture = Png(figure, size);
            Chunk(kind, picture.Length);
            stream.Write(picture);
        }
        byte[] file = stream.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), file.Length);
        return file;

        void Chunk(string kind, int length)
        {
            Span<byte> head = stackalloc byte[8];
            Encoding.ASCII.GetBytes(kind, head);
            // The stored length includes the 8 bytes of the header itself.
            BinaryPrimitives.WriteInt32BigEndian(head[4..], length + 8);
            stream.Write(head);
        }
    }

    private static byte[] Png(Figure figure, int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        // The figure is laid out on a 128-unit square whatever the size, so 256 pixels scale by 2
        // and 16 by 0.125.
        surface.Canvas.Scale(size / 128f);
        figure.Fit(128, 3).Draw(surface.Canvas, 1.6f);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}

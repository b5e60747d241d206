using System.Buffers.Binary;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using Output;
using SkiaSharp;

namespace WorldArt;

/// <summary>The files of rendered pictures: a quarter of the size of PNG, with exact alpha. Pivot and notes lie in a last chunk.</summary>
public static class Webp
{
    private const int Quality = 92;
    private const string PivotNote = "pivot";

    /// <summary>Pixels of 4 bytes, alpha multiplied in, top row first.</summary>
    public static (int Width, int Height, byte[] Pixels, int PivotX, int PivotY) Read(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        using var codec = SKCodec.Create(new MemoryStream(file));
        if (codec == null || FileNote.Read(file, PivotNote)?.Split(' ') is not [var x, var y] || codec.GetPixels(
            new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul), out byte[] pixels)
            != SKCodecResult.Success)
        {
            throw new InvalidDataException($"{path}: damaged; delete it in assets/Rendered, and \"./content build\" renders it anew.");
        }

        return (codec.Info.Width, codec.Info.Height, pixels, int.Parse(x, CultureInfo.InvariantCulture),
            int.Parse(y, CultureInfo.InvariantCulture));
    }

    /// <param name="exact">Keeps the colours too, where their loss would show as seams or bands.</param>
    internal static void Write(string path, Picture picture, bool exact, string notes)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        Marshal.Copy(picture.ToBytes(), 0, bitmap.GetPixels(), info.BytesSize);
        using var pixels = bitmap.PeekPixels();
        using var encoded = pixels.Encode(
            exact ? new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 90) : new(SKWebpEncoderCompression.Lossy, Quality))
            ?? throw new InvalidDataException($"{path}: a picture of {picture.Width} x {picture.Height} pixels cannot be written.");

        byte[] text = Encoding.UTF8.GetBytes(
            notes + FileNote.Write(PivotNote, FormattableString.Invariant($"{picture.PivotX} {picture.PivotY}")));
        // A chunk is its name, its length and its data, filled up to an even length; the file's head counts all that follows it.
        byte[] file = [.. encoded.AsSpan(), .. "NOTE"u8, 0, 0, 0, 0, .. text, .. new byte[text.Length % 2]];
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan((int)encoded.Size + 4), text.Length);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(4), file.Length - 8);
        File.WriteAllBytes(path, file);
    }
}

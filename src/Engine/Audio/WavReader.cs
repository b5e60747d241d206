using System.Buffers.Binary;

namespace Engine;

/// <summary>WAV files with samples of 16 bits.</summary>
internal sealed class WavReader : SoundReader
{
    private readonly FileStream stream;
    private readonly byte[] buffer = new byte[8192];
    private int channels, rate, left;

    public WavReader(string file)
        : base(file)
    {
        stream = File.OpenRead(file);
        try
        {
            ReadHeader(file);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public override int Channels => channels;

    public override int Rate => rate;

    public override void Dispose() => stream.Dispose();

    protected override int ReadSamples(Span<float> samples)
    {
        int count = Math.Min(Math.Min(samples.Length * 2, buffer.Length), left) & ~1;
        stream.ReadExactly(buffer, 0, count);
        left -= count;
        for (int i = 0; i < count / 2; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(buffer.AsSpan(i * 2)) / 32768f;
        return count / 2;
    }

    private void ReadHeader(string file)
    {
        var head = buffer.AsSpan(0, 12);
        if (stream.ReadAtLeast(head, 12, throwOnEndOfStream: false) < 12 || !head.StartsWith("RIFF"u8)
            || !head[8..].SequenceEqual("WAVE"u8))
        {
            throw new InvalidDataException($"{file}: not a WAV file.");
        }

        while (stream.ReadAtLeast(buffer.AsSpan(0, 8), 8, throwOnEndOfStream: false) == 8)
        {
            uint length = BinaryPrimitives.ReadUInt32LittleEndian(buffer.AsSpan(4));
            if (buffer.AsSpan(0, 4).SequenceEqual("data"u8) && channels > 0)
            {
                left = (int)Math.Min(length, stream.Length - stream.Position);
                return;
            }
            if (!buffer.AsSpan(0, 4).SequenceEqual("fmt "u8))
            {
                stream.Position += length + length % 2;
                continue;
            }
            stream.ReadExactly(buffer, 0, (int)length);
            (channels, rate) =
                (BinaryPrimitives.ReadInt16LittleEndian(buffer.AsSpan(2)), BinaryPrimitives.ReadInt32LittleEndian(buffer.AsSpan(4)));
            if (BinaryPrimitives.ReadInt16LittleEndian(buffer) != 1 || BinaryPrimitives.ReadInt16LittleEndian(buffer.AsSpan(14)) != 16)
                throw new InvalidDataException($"{file}: save it with samples of 16 bits.");
        }
        throw new InvalidDataException($"{file}: no sound in it.");
    }
}

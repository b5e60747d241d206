using NVorbis;

namespace Engine;

internal sealed class OggReader(string file) : SoundReader
{
    private readonly VorbisReader reader = new(file);

    public override int Channels => reader.Channels;

    public override int Rate => reader.SampleRate;

    public override int Read(Span<float> samples) => reader.ReadSamples(samples);

    public override void Dispose() => reader.Dispose();
}

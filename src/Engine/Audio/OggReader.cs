using NVorbis;

namespace Engine;

internal sealed class OggReader(string file) : SoundReader(file)
{
    private readonly VorbisReader reader = new(file);

    public override int Channels => reader.Channels;

    public override int Rate => reader.SampleRate;

    public override void Dispose() => reader.Dispose();

    protected override int ReadSamples(Span<float> samples) => reader.ReadSamples(samples);
}

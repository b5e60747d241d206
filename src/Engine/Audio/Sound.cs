namespace Engine;

/// <summary>A short sound that is kept in memory once it was heard.</summary>
internal sealed class Sound(string file)
{
    private float[]? samples;
    private int channels, rate;

    public void Play(IVoice voice, float volume, float pitch)
    {
        // Where nothing can be heard, nothing needs to be read.
        if (voice is Silence)
            return;
        if (samples == null)
            Read();
        voice.Begin(channels, rate, pitch);
        voice.Volume = volume;
        voice.Put(samples);
        voice.Finish();
    }

    private void Read()
    {
        using var reader = SoundReader.Open(file);
        (channels, rate) = (reader.Channels, reader.Rate);
        var all = new List<float>();
        Span<float> piece = stackalloc float[4096];
        for (int count; (count = reader.Read(piece)) > 0;)
            all.AddRange(piece[..count]);
        samples = [.. all];
    }
}

namespace Engine;

/// <summary>A short sound that is kept in memory once it was heard.</summary>
public sealed class Sound(string file)
{
    internal static readonly AssetKind Kind = new(typeof(Sound), "sounds", path => new Sound(path));

    // Enough for frames in which much is loaded.
    private const float SecondsAhead = 3;

    private float[]? samples;
    private int channels, rate;

    public void Play(IVoice voice, float volume, float pitch)
    {
        // Where nothing can be heard, nothing needs to be read.
        if (voice.IsMute)
            return;
        if (samples == null)
            Read();
        if (samples is { Length: 0 })
            return;
        voice.Begin(channels, rate, pitch);
        voice.Volume = volume;
        voice.Put(samples);
        voice.Finish();
    }

    /// <summary>Queues the sound once more before the voice runs dry.</summary>
    internal void Sustain(IVoice voice)
    {
        if (voice.IsMute || voice.Queued > SecondsAhead)
            return;
        if (samples == null)
            Read();
        if (samples is { Length: 0 })
            return;
        if (voice.Queued <= 0)
            voice.Begin(channels, rate);
        voice.Put(samples);
    }

    private void Read()
    {
        var all = new List<float>();
        using var reader = SoundReader.Open(file);
        if (reader != null)
        {
            (channels, rate) = (reader.Channels, reader.Rate);
            Span<float> piece = stackalloc float[4096];
            for (int count; (count = reader.Read(piece)) > 0;)
                all.AddRange(piece[..count]);
        }
        samples = [.. all];
    }
}

using Common.Logging;

namespace Engine;

/// <summary>One tune on its way from the file to the ear.</summary>
internal sealed class Deck : IDisposable
{
    // Enough to bridge a frame in which much is loaded.
    private const float SecondsAhead = 3;

    private readonly float[] piece = new float[8192];
    private readonly SoundReader reader;
    private readonly IVoice voice;
    private float fade;
    private bool ended;

    private Deck(SoundReader reader, IVoice voice)
    {
        (this.reader, this.voice) = (reader, voice);
        voice.Volume = 0;
        voice.Begin(reader.Channels, reader.Rate);
    }

    /// <summary>Known only near the end.</summary>
    public float SecondsLeft => ended ? voice.Queued : float.PositiveInfinity;

    public static Deck? Open(string tune)
    {
        foreach (string ending in new[] { "ogg", "wav" })
            if (ContentFolder.File($"music/{tune}.{ending}") is var file && File.Exists(file))
                return new Deck(SoundReader.Open(file), Scene.Backend.OpenVoice());
        Log.Error(nameof(AudioPlayer), $"There is no tune \"{tune}\".");
        return null;
    }

    /// <returns>False once it has faded away or is over.</returns>
    public bool Move(float volume, float fading)
    {
        fade = Math.Clamp(fade + fading, 0, 1);
        voice.Volume = fade * volume;
        // A little in each frame, or the first one would take long.
        for (int pieces = 0; pieces < 2 && !ended && voice.Queued < SecondsAhead; pieces++)
        {
            int count = reader.Read(piece);
            voice.Put(piece.AsSpan(0, count));
            ended = count == 0;
            if (ended)
                voice.Finish();
        }
        return fade > 0 && SecondsLeft > 0;
    }

    public void Dispose()
    {
        voice.Dispose();
        reader.Dispose();
    }
}

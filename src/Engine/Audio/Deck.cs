using Common.Logging;

namespace Engine;

/// <summary>One tune on its way from the file to the ear.</summary>
internal sealed class Deck : IDisposable
{
    // Enough for a cross-fade and for frames in which much is loaded; with less than the least of it the frame waits for more.
    private const float SecondsAhead = 6, LeastSecondsAhead = 5;

    private readonly float[] piece;
    private readonly SoundReader reader;
    private readonly IVoice voice;
    private readonly Func<int> read;
    private Task<int>? reading;
    private float fade;
    private bool ended;

    private Deck(SoundReader reader, IVoice voice)
    {
        (this.reader, this.voice, read) = (reader, voice, ReadPiece);
        piece = new float[reader.Channels * reader.Rate];
        voice.Volume = 0;
        voice.Begin(reader.Channels, reader.Rate);
    }

    /// <summary>Known only near the end.</summary>
    public float SecondsLeft => ended ? voice.Queued : float.PositiveInfinity;

    public static Deck? Open(string tune)
    {
        foreach (string ending in new[] { "ogg", "wav" })
        {
            if (ContentFolder.File($"music/{tune}.{ending}") is var file && File.Exists(file))
                return SoundReader.Open(file) is { } reader ? new Deck(reader, Scene.Backend.OpenVoice()) : null;
        }

        Log.Error(nameof(AudioPlayer), $"There is no tune \"{tune}\".");
        return null;
    }

    /// <returns>False once it has faded away or is over.</returns>
    public bool Move(float volume, float fading)
    {
        fade = Math.Clamp(fade + fading, 0, 1);
        voice.Volume = fade * volume;
        if (reading != null && (reading.IsCompleted || voice.Queued < LeastSecondsAhead))
            Put(reading.GetAwaiter().GetResult());
        if (reading == null && !ended && voice.Queued < SecondsAhead)
            reading = Task.Run(read);
        return fade > 0 && SecondsLeft > 0;
    }

    public void Dispose()
    {
        reading?.Wait();
        voice.Dispose();
        reader.Dispose();
    }

    private void Put(int count)
    {
        reading = null;
        voice.Put(piece.AsSpan(0, count));
        ended = count < piece.Length;
        if (ended)
            voice.Finish();
    }

    /// <summary>A second of the tune; on another thread, for it takes time and memory.</summary>
    private int ReadPiece()
    {
        int total = 0;
        for (int count; total < piece.Length && (count = reader.Read(piece.AsSpan(total))) > 0;)
            total += count;
        return total;
    }
}

using Common.Logging;

namespace Engine;

/// <summary>Reads a sound file piece by piece.</summary>
internal abstract class SoundReader(string file) : IDisposable
{
    public abstract int Channels { get; }

    public abstract int Rate { get; }

    /// <returns>Null for a damaged file: one silent sound must not stop the game.</returns>
    public static SoundReader? Open(string file)
    {
        try
        {
            return Path.GetExtension(file) == ".ogg" ? new OggReader(file) : new WavReader(file);
        }
        catch (Exception failure) when (IsDamage(failure))
        {
            Log.Error(nameof(AudioPlayer), $"{file}: {failure.Message}");
            return null;
        }
    }

    /// <returns>How many samples were read; 0 at the end, and where the file is damaged.</returns>
    public int Read(Span<float> samples)
    {
        try
        {
            return ReadSamples(samples);
        }
        catch (Exception failure) when (IsDamage(failure))
        {
            Log.Error(nameof(AudioPlayer), $"{file}: {failure.Message}");
            return 0;
        }
    }

    public abstract void Dispose();

    protected abstract int ReadSamples(Span<float> samples);

    private static bool IsDamage(Exception failure) =>
        failure is IOException or InvalidDataException or ArgumentException or InvalidOperationException or IndexOutOfRangeException;
}

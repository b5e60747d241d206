using Common.Logging;

namespace Engine;

/// <summary>Reads a sound file piece by piece.</summary>
internal abstract class SoundReader : IDisposable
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
        catch (Exception failure) when (failure is IOException or InvalidDataException or ArgumentException)
        {
            Log.Error(nameof(AudioPlayer), $"{file}: {failure.Message}");
            return null;
        }
    }

    /// <returns>How many samples were read; 0 at the end.</returns>
    public abstract int Read(Span<float> samples);

    public abstract void Dispose();
}

namespace Engine;

/// <summary>Reads a sound file piece by piece.</summary>
internal abstract class SoundReader : IDisposable
{
    public abstract int Channels { get; }

    public abstract int Rate { get; }

    public static SoundReader Open(string file) =>
        Path.GetExtension(file) == ".ogg" ? new OggReader(file) : new WavReader(file);

    /// <returns>How many samples were read; 0 at the end.</returns>
    public abstract int Read(Span<float> samples);

    public abstract void Dispose();
}

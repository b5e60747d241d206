namespace Engine;

/// <summary>One of the many sounds that a device plays at the same time.</summary>
public interface IVoice : IDisposable
{
    /// <summary>There is no sound device, at least not yet: what it is given is lost.</summary>
    bool IsMute => false;

    /// <summary>Seconds that are still to be heard. A mute voice has always enough.</summary>
    float Queued { get; }

    /// <summary>0 is silence, 1 as recorded.</summary>
    float Volume { set; }

    /// <summary>Forgets what is queued; new samples follow with <see cref="Put"/>.</summary>
    /// <param name="pitch">2 is an octave up, and twice as fast.</param>
    void Begin(int channels, int rate, float pitch = 1);

    /// <summary>Samples from -1 to 1, channel beside channel.</summary>
    void Put(ReadOnlySpan<float> samples);

    /// <summary>After the last samples, so that nothing of them is held back.</summary>
    void Finish();
}

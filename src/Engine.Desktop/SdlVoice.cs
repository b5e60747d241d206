using SDL;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>It begins to sound as soon as the backend has found speakers.</summary>
internal sealed unsafe class SdlVoice : IVoice
{
    private readonly SdlBackend backend;
    private readonly SDL_AudioStream* stream;
    private int channels = 1, rate = 44100;
    private SDL_AudioDeviceID speakers;

    public SdlVoice(SdlBackend backend)
    {
        this.backend = backend;
        var format = Format();
        stream = SDL_CreateAudioStream(&format, null);
    }

    public bool IsMute
    {
        get
        {
            // They may be plugged in, pulled out and replaced at any time.
            if (speakers != backend.Speakers)
                speakers = backend.Speakers != 0 && SDL_BindAudioStream(backend.Speakers, stream) ? backend.Speakers : 0;
            return speakers == 0;
        }
    }

    public float Queued => IsMute ? float.PositiveInfinity : (float)SDL_GetAudioStreamQueued(stream) / (sizeof(float) * channels * rate);

    public float Volume
    {
        set => SDL_SetAudioStreamGain(stream, value);
    }

    public void Begin(int channels, int rate, float pitch)
    {
        SDL_ClearAudioStream(stream);
        (this.channels, this.rate) = (channels, rate);
        var format = Format();
        SDL_SetAudioStreamFormat(stream, &format, null);
        SDL_SetAudioStreamFrequencyRatio(stream, pitch);
    }

    public void Put(ReadOnlySpan<float> samples)
    {
        if (IsMute)
            return;
        fixed (float* data = samples)
            SDL_PutAudioStreamData(stream, (nint)data, samples.Length * sizeof(float));
    }

    // Without this the end of a sound would wait for more and never count as heard.
    public void Finish() => SDL_FlushAudioStream(stream);

    public void Dispose() => SDL_DestroyAudioStream(stream);

    private SDL_AudioSpec Format() => new() { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = channels, freq = rate };
}

namespace Engine;

public sealed partial class AudioPlayer
{
    private readonly Dictionary<string, (AudioGroup Group, IVoice Voice)> loops = [];

    /// <summary>Keeps a group's first sound going without a gap. To be called in every frame.</summary>
    /// <param name="volume">0 to 1; while it is 0, the sound is neither read nor renewed.</param>
    public void Sustain(string group, float volume)
    {
        if (!loops.TryGetValue(group, out var loop))
            loops.Add(group, loop = (Find(group), Scene.Backend.OpenVoice()));
        float heard = volume * VolumeOf(loop.Group.Category);
        loop.Voice.Volume = heard;
        if (heard > 0 && loop.Group.Sounds is [var sound, ..])
            sound.Sustain(loop.Voice);
    }

    private void EndLoops()
    {
        foreach (var loop in loops.Values)
            loop.Voice.Dispose();
        loops.Clear();
    }
}

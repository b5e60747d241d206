namespace Vorn.Scenic;

/// <summary>The game's sounds. What does not exist is silent.</summary>
public interface IScenicAudioManager
{
    void Play(string id);

    void PlayMusic();

    void StopMusic();

    bool IsPlayingMusic();

    /// <param name="volume">0 to 1.</param>
    void SetGroupVolume(string id, float volume);
}

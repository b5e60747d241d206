namespace Vorn.Scenic;

/// <summary>Silent as long as there is no player of sounds in the scene.</summary>
public sealed class ScenicSoundKitManager : IScenicAudioManager
{
    public void Play(string id) => AudioPlayer.Current?.Play(id);

    public void PlayMusic() => AudioPlayer.Current?.PlayMusic();

    public void StopMusic() => AudioPlayer.Current?.StopMusic();

    public bool IsPlayingMusic() => AudioPlayer.Current is { MusicPlaying: true };

    public void SetGroupVolume(string id, float volume) => AudioPlayer.Current?.SetVolume(id, volume);
}

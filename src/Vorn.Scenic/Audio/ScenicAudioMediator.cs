/*
 * Loads a copy of the sound player's blueprint and carries the audio settings over to the audio
 * manager. Load subscribes to the settings and queues the blueprint; HandleLoaded keeps the copy,
 * sets the volumes and reports the end of loading. From then on a changed setting adjusts the
 * volumes, and Unload undoes it all.
 */
using Common.Resource;

namespace Vorn.Scenic;

/// <summary>Brings the player of sounds into the scene, and keeps it as loud as the player of the game wants it.</summary>
/// <param name="asset">Its blueprint; without one the game is silent.</param>
public sealed class ScenicAudioMediator(string asset) : ScenicMediator<ScenicAudioMediator>, IDisposable
{
    private SceneObject? player;
    /// <summary>
    /// Held while the blueprint is loading; HandleLoaded clears it, so that Unload ends only a
    /// pending load.
    /// </summary>
    private IResourceLoaderJob? loadJob;

    public override void Load()
    {
        Facade.SettingManager.AfterUpdate += HandleUpdate;
        Facade.SettingManager.AfterSave += HandleSave;
        loadJob = Facade.ResourceManager.QueueDirect<SceneObject>(asset, HandleLoaded, instantiate: true);
    }

    public override void Unload()
    {
        Facade.SettingManager.AfterUpdate -= HandleUpdate;
        Facade.SettingManager.AfterSave -= HandleSave;
        loadJob?.Terminate(drop: true);
        loadJob = null;
        player?.Destroy();
        player = null;
        base.Unload();
    }

    public void Dispose() => Unload();

    private void HandleLoaded(IReadOnlyDictionary<string, SceneObject> loaded)
    {
        loadJob = null;
        // Null when the blueprint is missing; UpdateVolumes then returns early, but loading is
        // still reported as finished.
        player = loaded.GetValueOrDefault(asset);
        UpdateVolumes();
        OnLoadFinished();
    }

    private void HandleUpdate(Setting setting, object? previousValue)
    {
        if (setting is Setting.AudioMusicToggle or Setting.AudioMusicVolume or Setting.AudioEffectsToggle or Setting.AudioEffectsVolume)
            UpdateVolumes();
    }

    private void HandleSave(IReadOnlyCollection<Setting> settings)
    {
        // Switching music off only mutes it at first; it stops once the settings are saved.
        if (!IsOn(Setting.AudioMusicToggle))
            Facade.AudioManager.StopMusic();
    }

    private void UpdateVolumes()
    {
        if (player?.Get<SoundKitSettings>() is not { } categories)
            return;

        var audio = Facade.AudioManager;
        audio.SetGroupVolume(categories.MusicCategoryID, GetVolume(Setting.AudioMusicToggle, Setting.AudioMusicVolume));
        audio.SetGroupVolume(categories.EffectsCategoryID, GetVolume(Setting.AudioEffectsToggle, Setting.AudioEffectsVolume));
        // Checked first so that moving a volume does not start running music again.
        if (IsOn(Setting.AudioMusicToggle) && !audio.IsPlayingMusic())
            audio.PlayMusic();
    }

    /// <summary>
    /// With a stored volume of 0.7, gives 0.7 while the toggle is on and 0 while it is off.
    /// </summary>
    private float GetVolume(Setting toggle, Setting volume) => IsOn(toggle) ? (float)Facade.SettingManager.GetValue(volume)! : 0;

    private bool IsOn(Setting toggle) => (bool)Facade.SettingManager.GetValue(toggle)!;
}

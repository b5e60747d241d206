namespace Vorn.Scenic;

/// <summary>Stands beside the player of sounds, and names the categories that the two volumes of the options are for.</summary>
public sealed class SoundKitSettings : Component
{
    public string MusicCategoryID = AudioPlayer.Music, EffectsCategoryID = AudioPlayer.Effects;
}

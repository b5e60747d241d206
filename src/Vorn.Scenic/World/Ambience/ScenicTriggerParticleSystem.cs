namespace Vorn.Scenic;

/// <summary>Lets clips and buttons set off a burst of particles.</summary>
public sealed class ScenicTriggerParticleSystem : SceneScript
{
    public ParticleSystem? ParticleSystem;

    /// <summary>As many at once as there may be.</summary>
    public void Trigger() => ParticleSystem?.Emit(ParticleSystem.Max);
}

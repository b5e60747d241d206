namespace Vorn.Scenic;

/// <summary>Stops the particles of its object, and all below them, while they are off the screen.</summary>
public sealed class ParticleSystemPauseOnInvisible : SceneScript
{
    /// <summary>How much farther than to the edge of the screen they still count as seen; 1 is the edge.</summary>
    public float BufferRatio = 1;

    /// <summary>Seconds between two looks while they are seen.</summary>
    public float UpdateVisibleTimer = 0.2f;

    private ParticleSystem? currentParticleSystem;
    private bool particlesActive = true;
    private float currentVisibleTimer;

    protected override void OnCreate()
    {
        currentParticleSystem = Object.Get<ParticleSystem>();
        if (currentParticleSystem == null)
            Destroy();
    }

    protected override void OnUpdate()
    {
        if (particlesActive)
        {
            currentVisibleTimer -= Time.Delta;
            if (currentVisibleTimer >= 0)
                return;
            currentVisibleTimer = UpdateVisibleTimer;
        }

        bool isVisible = IsVisible();
        if (isVisible == particlesActive)
            return;

        particlesActive = isVisible;
        if (isVisible)
            currentParticleSystem!.Play();
        else
            currentParticleSystem!.Pause();
    }

    private bool IsVisible()
    {
        if (Camera.Main is not { } camera)
            return false;

        var distance = Transform.Position - camera.Transform.Position;
        float reach = camera.Size * BufferRatio;
        return MathF.Abs(distance.X) < reach * Screen.Width / Screen.Height && MathF.Abs(distance.Y) < reach;
    }
}

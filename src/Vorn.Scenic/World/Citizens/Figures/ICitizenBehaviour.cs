namespace Vorn.Scenic;

/// <summary>What a citizen does from frame to frame.</summary>
public interface ICitizenBehaviour
{
    ViewCitizenData CitizenData { get; }

    void Play();

    void Pause();

#pragma warning disable CA1716 // a keyword of another language only
    void Stop();
#pragma warning restore CA1716

    /// <param name="delta">Seconds since the last frame.</param>
    void Update(float delta);
}

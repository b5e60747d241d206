/*
 * Starts the idle clip and fades in the attention clip whenever a random countdown runs out; Stop
 * ends only the latter.
 */
namespace Vorn.Scenic;

/// <summary>Stands and waves now and then.</summary>
public sealed class CitizenBehaviourAttention(ViewCitizenData citizenData) : ICitizenBehaviour
{
    private readonly ClipPlayer clips = citizenData.CharacterController.Clips;
    private float randomTime;

    public ViewCitizenData CitizenData => citizenData;

    public void Play()
    {
        clips.Stop();
        clips.Play("idle");
    }

    public void Pause()
    {
    }

    public void Stop() => clips.Stop("attention");

    public void Update(float delta)
    {
        // It starts at 0, so the first update waves at once; later waves wait 2 to 4 seconds.
        randomTime -= delta;
        if (randomTime >= 0)
            return;

        randomTime = Rnd.Range(2f, 4f);
        clips.Fade("attention");
    }
}

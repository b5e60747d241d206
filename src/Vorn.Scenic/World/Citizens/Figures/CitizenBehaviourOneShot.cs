/*
 * Starts the clip and asks in every update whether it still runs; once it does not, the callback
 * receives this behaviour.
 */
namespace Vorn.Scenic;

/// <summary>Plays a clip once, such as "joy" or "sad", and then calls the data set's "finishedCallback".</summary>
public sealed class CitizenBehaviourOneShot(ViewCitizenData citizenData, ViewCustomDataSet dataSet, string clip) : ICitizenBehaviour
{
    private readonly ClipPlayer clips = citizenData.CharacterController.Clips;
    private readonly Action<ICitizenBehaviour> finishedCallback = (Action<ICitizenBehaviour>)dataSet["finishedCallback"]!;
    private bool isPlaying;

    public ViewCitizenData CitizenData => citizenData;

    public void Play()
    {
        isPlaying = true;
        clips.Play(clip);
    }

    public void Pause() => isPlaying = true;

    public void Stop()
    {
        isPlaying = false;
        clips.Stop(clip);
    }

    public void Update(float delta)
    {
        // The flag stays set here, so the callback comes again with each update until Stop is
        // called.
        if (isPlaying && !clips.IsPlaying(clip))
            finishedCallback(this);
    }
}

/*
 * Sends Play and Update to the one-shot at the front of a queue, or to the lasting behaviour while
 * the queue is empty. The first one-shot stops and pauses the lasting behaviour, and later ones
 * wait behind it. A one-shot reports its end through the callback in the shared data set, and then
 * the next in the queue plays, or the lasting behaviour again.
 */
namespace Vorn.Scenic;

/// <summary>What one citizen does: his behaviour, and the one-shots that interrupt it, one after the other.</summary>
internal sealed class ShownCitizen
{
    private readonly Queue<ICitizenBehaviour> oneShots = new();
    private readonly ViewCustomDataSet dataSet;
    private ICitizenBehaviour behaviour;

    public ShownCitizen(ViewCitizenData data, CharacterDisplayObject figure, string behaviour, RandomPathHandler randomPathHandler)
    {
        (Data, Figure) = (data, figure);
        // Filled before the first CreateBehaviour, which hands this same set to the behaviour it
        // makes.
        dataSet = new()
        {
            { "finishedCallback", (Action<ICitizenBehaviour>)HandleBehaviourFinishedCallback },
            { "randomPathHandler", randomPathHandler },
        };
        this.behaviour = CreateBehaviour(behaviour);
    }

    public ViewCitizenData Data { get; }

    public CharacterDisplayObject Figure { get; }

    private ICitizenBehaviour Current => oneShots.TryPeek(out var oneShot) ? oneShot : behaviour;

    public void Play() => Current.Play();

    public void Update(float delta) => Current.Update(delta);

    /// <summary>He has no way any more, and stands where he is.</summary>
    public void Halt()
    {
        Data.NavigationPath = null;
        Data.CharacterController.Clips.Play("idle");
    }

    public void ChangeBehaviour(string name)
    {
        behaviour.Stop();
        behaviour = CreateBehaviour(name);
        // While a one-shot runs, the new behaviour is only created; the callback plays it once the
        // queue is empty.
        if (oneShots.Count == 0)
            behaviour.Play();
    }

    public void OneShotBehaviour(string name)
    {
        oneShots.Enqueue(CreateBehaviour(name));
        if (oneShots.Count > 1)
            return;

        behaviour.Stop();
        behaviour.Pause();
        Play();
    }

    private ICitizenBehaviour CreateBehaviour(string name) => Data.CharacterController.CreateBehaviour(Data, name, dataSet);

    private void HandleBehaviourFinishedCallback(ICitizenBehaviour finished)
    {
        finished.Stop();
        oneShots.Dequeue();
        Play();
    }
}

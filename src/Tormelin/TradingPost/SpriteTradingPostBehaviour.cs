namespace Tormelin;

/// <summary>The griffin's flights: the container's clips are his way, his own clips move his wings.</summary>
public sealed class SpriteTradingPostBehaviour : SceneScript
{
    public Clip AnimationBirdContainerFlyIn = null!, AnimationBirdContainerFlyOut = null!;

    /// <summary>The griffin stands at the post, or is away.</summary>
    public Clip AnimationBirdContainerStartIn = null!, AnimationBirdContainerStartOut = null!;

    public Clip AnimationBirdFlyEmpty = null!, AnimationBirdFlyFull = null!, AnimationBirdIdle = null!;

    public ClipPlayer BirdController = null!, Bird = null!;

    /// <summary>What follows when the way has ended.</summary>
    private readonly Queue<Action> tasks = [];

    /// <summary>The griffin is at the post, or on his way there.</summary>
    public bool BirdIsIn { get; private set; }

    public void ResetIn() => Play(isIn: true, AnimationBirdContainerStartIn, AnimationBirdIdle);

    public void ResetOut() => Play(isIn: false, AnimationBirdContainerStartOut, null);

    public void FlyInEmpty()
    {
        if (BirdIsIn)
            return;

        Play(isIn: true, AnimationBirdContainerFlyIn, AnimationBirdFlyEmpty);
        tasks.Enqueue(() => Bird.Play(AnimationBirdIdle.Name));
    }

    public void FlyOutFull() => FlyOut(AnimationBirdFlyFull);

    public void FlyOutEmpty() => FlyOut(AnimationBirdFlyEmpty);

    protected override void OnUpdate()
    {
        if (tasks.Count > 0 && !BirdController.IsPlaying())
            tasks.Dequeue()();
    }

    private void FlyOut(Clip wings)
    {
        if (BirdIsIn)
            Play(isIn: false, AnimationBirdContainerFlyOut, wings);
    }

    private void Play(bool isIn, Clip way, Clip? wings)
    {
        BirdIsIn = isIn;
        tasks.Clear();
        BirdController.Play(way.Name);
        if (wings != null)
            Bird.Play(wings.Name);
    }
}

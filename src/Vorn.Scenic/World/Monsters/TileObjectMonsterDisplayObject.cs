namespace Vorn.Scenic;

/// <summary>Walks and rests by turns, until it is fed. An animator, if it has one, gets the state as "State".</summary>
public sealed class TileObjectMonsterDisplayObject : WanderingDisplayObject
{
    /// <summary>Clips of the player beside it, each optional.</summary>
    public string IdleAnimation = "", WalkAnimation = "", FeedAnimation = "";

    /// <summary>Added to the main clip of their state.</summary>
    public string IdleSecondaryAnimation = "", WalkSecondaryAnimation = "", FeedSecondaryAnimation = "";

    protected override void OnStart()
    {
        if (State == MonsterState.None)
            ChangeState(WalkAnimation.Length > 0 ? MonsterState.Walk : MonsterState.Idle);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (State == MonsterState.Idle && TimeInState >= StateIdleDuration)
            ChangeState(MonsterState.Walk);
    }

    protected override void Enter(MonsterState previous)
    {
        if (Object.Get<ClipPlayer>() is { } clips)
        {
            clips.Blend(ClipsOf(previous).Secondary, 0);
            clips.Fade(ClipsOf(State).Main);
            clips.Blend(ClipsOf(State).Secondary, 1);
        }

        Animator?.Set("State", (int)State);
    }

    protected override float LimitStep(float step) => Math.Min(step, 0.8f * Math.Min(Bounds.X, Bounds.Z));

    private (string Main, string Secondary) ClipsOf(MonsterState state) => state switch
    {
        MonsterState.Idle => (IdleAnimation, IdleSecondaryAnimation),
        MonsterState.Walk => (WalkAnimation, WalkSecondaryAnimation),
        MonsterState.Feed => (FeedAnimation, FeedSecondaryAnimation),
        _ => ("", ""),
    };
}

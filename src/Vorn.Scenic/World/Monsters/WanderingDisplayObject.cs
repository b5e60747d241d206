using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>A monster in its enclosure: a child of that tile object, so that it is turned with it. It looks to the left.</summary>
public abstract class WanderingDisplayObject : TileObjectDisplayObject
{
    private const float PathLength = 10, PathStep = 2;

    // Bounds that are too small for a step would be searched for ever.
    private const int MostDraws = 200;

    /// <summary>Units of the world per second.</summary>
    public float WalkSpeed = 1;

    /// <summary>The tiles along x and z within which it walks, with its first place in the middle.</summary>
    public Vector3 Bounds;

    /// <summary>Seconds after which a walk ends early, if above 0: in a small enclosure its many short legs take minutes.</summary>
    public float StateWalkDuration;

    /// <summary>Seconds of rest, for monsters that get up by themselves.</summary>
    public float StateIdleDuration = 9;

    private Vector3? localCenter;

    // The walk is drawn leg by leg, so that it allocates nothing.
    private Vector3F target;
    private float squares;
    private int draws;

    public MonsterState State { get; private set; }

    /// <summary>In seconds.</summary>
    protected float TimeInState { get; private set; }

    protected Animator? Animator => field is { Exists: true } ? field : field = Object.GetBelow<Animator>(inactive: true);

    /// <summary>Ends what it is doing at once.</summary>
    public void ChangeState(MonsterState state)
    {
        localCenter ??= Transform.LocalPosition;
        (target, squares, draws, TimeInState) = (new Vector3F(Transform.LocalPosition.X, Transform.LocalPosition.Y, 0), 0, 0, 0);
        var previous = State;
        State = state;
        if (!Running)
            return;

        Enter(previous);
        if (state == MonsterState.Walk && !DrawTarget())
            ChangeState(MonsterState.Idle);
    }

    /// <summary>Shows the new <see cref="State"/>.</summary>
    protected abstract void Enter(MonsterState previous);

    protected virtual float LimitStep(float step) => step;

    // Its clips have ended when it was hidden.
    protected override void OnEnable()
    {
        if (State != MonsterState.None)
            ChangeState(State);
    }

    protected override void OnUpdate()
    {
        TimeInState += Time.Delta;
        if (State == MonsterState.Walk && ((StateWalkDuration > 0 && TimeInState >= StateWalkDuration) || !Walk(Time.Delta * WalkSpeed)))
            ChangeState(MonsterState.Idle);
    }

    /// <returns>False at the end of the last leg.</returns>
    private bool Walk(float way)
    {
        var place = Transform.LocalPosition;
        var point = new Vector3F(place.X, place.Y, 0);
        bool goesOn = true;
        while (goesOn && (target - point).GetLength() is var left && left <= way)
        {
            (point, way) = (target, way - left);
            goesOn = DrawTarget();
        }

        if (goesOn)
            point += (target - point) * (way / (target - point).GetLength());
        float toTheLeft = (place.X - point.X) * (Rotation > 0 ? -1 : 1);
        if (toTheLeft != 0)
            Transform.LocalScale = new Vector3(toTheLeft > 0 ? 1 : -1, 1, 1);
        Transform.LocalPosition = new Vector3(point.X, point.Y, place.Z);
        return goesOn;
    }

    /// <summary>Adds a leg to the walk, until the squares of its legs add up to that of its length.</summary>
    private bool DrawTarget()
    {
        var center = new Vector3F(localCenter!.Value.X, localCenter.Value.Y, 0);
        float step = LimitStep(PathStep);
        while (draws++ < MostDraws && squares < PathLength * PathLength)
        {
            var offset = new Vector3F((0.5f - Rnd.Value) * Bounds.X, 0, (0.5f - Rnd.Value) * Bounds.Z);
            var candidate = center + ScenicConfig.IsometricTransform.SpaceToScreen(offset);
            float squared = (candidate - target).GetLengthSquared();
            if (squared < step * step)
                continue;

            (target, squares) = (candidate, squares + squared);
            return true;
        }

        return false;
    }
}

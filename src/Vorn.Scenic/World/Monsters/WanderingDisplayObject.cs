using System.Collections;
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

    public MonsterState State { get; private set; }

    protected Animator? Animator => field is { Exists: true } ? field : field = Object.GetBelow<Animator>(inactive: true);

    /// <summary>Ends what it is doing at once.</summary>
    public void ChangeState(MonsterState state)
    {
        localCenter ??= Transform.LocalPosition;
        StopAllRoutines();
        var previous = State;
        State = state;
        if (!Running)
            return;

        Enter(previous);
        if (state == MonsterState.Walk)
            StartRoutine(Walk());
    }

    /// <summary>Shows the new <see cref="State"/>.</summary>
    protected abstract void Enter(MonsterState previous);

    protected virtual float LimitStep(float step) => step;

    // Routines and clips have ended when it was hidden.
    protected override void OnEnable()
    {
        if (State != MonsterState.None)
            ChangeState(State);
    }

    private IEnumerator Walk()
    {
        var path = new Vector3FList([.. GenerateRandomPath(PathLength, PathStep)]);
        float end = StateWalkDuration > 0 ? Math.Min(path.Length, StateWalkDuration * WalkSpeed) : path.Length;
        for (float walked = 0; walked < end; walked += Time.Delta * WalkSpeed)
        {
            var (point, place) = (path.LerpPoint(walked / path.Length), Transform.LocalPosition);
            float toTheLeft = (place.X - point.X) * (Rotation > 0 ? -1 : 1);
            if (toTheLeft != 0)
                Transform.LocalScale = new Vector3(toTheLeft > 0 ? 1 : -1, 1, 1);
            Transform.LocalPosition = new Vector3(point.X, point.Y, place.Z);
            yield return Wait.EndOfFrame;
        }

        ChangeState(MonsterState.Idle);
    }

    /// <summary>From where it stands, until the squares of the steps add up to that of the length.</summary>
    private List<Vector3F> GenerateRandomPath(float minLength, float minDistanceBetweenPoints)
    {
        var center = new Vector3F(localCenter!.Value.X, localCenter.Value.Y, 0);
        List<Vector3F> points = [new(Transform.LocalPosition.X, Transform.LocalPosition.Y, 0)];
        float step = LimitStep(minDistanceBetweenPoints), sum = 0;
        for (int draws = 0; draws < MostDraws && sum < minLength * minLength; draws++)
        {
            var offset = new Vector3F((0.5f - Rnd.Value) * Bounds.X, 0, (0.5f - Rnd.Value) * Bounds.Z);
            var candidate = center + ScenicConfig.IsometricTransform.SpaceToScreen(offset);
            float squared = (candidate - points[^1]).GetLengthSquared();
            if (squared < step * step)
                continue;

            points.Add(candidate);
            sum += squared;
        }

        return points;
    }
}

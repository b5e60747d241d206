using System.Numerics;
using Common.Math;

namespace Tormelin;

/// <summary>A bird that rests on a perch for a while and then flies straight to another one. It looks to the left.</summary>
public sealed class SpriteBirdBehaviour : SceneScript
{
    private const float Near = 0.001f;

    /// <summary>Clips of the player beside it.</summary>
    public string AnimationIdle = "idle", AnimationFly = "fly";

    /// <summary>Tiles per second.</summary>
    public float MoveSpeed = 1;

    /// <summary>Seconds on a perch.</summary>
    public float RemainDurationMin = 5, RemainDurationMax = 15;

    private readonly List<(Transform Part, Vector3 Position, Quaternion Rotation, Vector3 Scale)> restPose = [];
    private Bridge bridge = null!;

    // Below 0 while it flies.
    private float targetRemainTimer = -1;

    public IDisplayObject? DisplayObject => field ??= Object.Get<IDisplayObject>();

    /// <summary>Where it sits or flies to; none while it is hidden.</summary>
    public Transform? TargetSpot { get; private set; }

    public bool IsResting => targetRemainTimer >= 0;

    /// <summary>On the playfield. A spot to the left of its tile object's origin lies along x, one to the right along z.</summary>
    public static Vector3F GetSpotPosition(Transform spot)
    {
        var owner = spot.Parent!.Object.Get<IDisplayObject>()!;
        // A building that is turned is mirrored, and its roof with it.
        float side = spot.LocalPosition.X / (TileObjectDisplayObject.ConvertRotation(owner.Rotation) == 0 ? 2 : -2);
        return owner.Position + new Vector3F(Math.Min(side, 0), spot.LocalPosition.Y, Math.Max(side, 0));
    }

    /// <summary>It appears at home, and flies off.</summary>
    public void Setup(Bridge bridge)
    {
        this.bridge = bridge;
        bridge.SpotsRemovedEvent += HandleSpotsRemoved;
        bridge.SpotsAddedEvent += HandleSpotsAdded;
        bridge.PriorityListChangedEvent += HandlePriorityListChanged;
        RecordRestPose(Transform);
        var first = bridge.RequestHomeSpot(TargetSpot) ?? bridge.RequestAvailableSpot(TargetSpot);
        if (first != null)
            DisplayObject!.SetPosition(GetSpotPosition(first));
        ChangeTargetSpot(bridge.RequestAvailableSpot(first ?? TargetSpot));
    }

    public void ChangeTargetSpot(Transform? spot)
    {
        TargetSpot = spot;
        Object.SetActive(spot != null);
        if (spot != null)
            SetTargetReached(false);
    }

    public void SetTargetReached(bool reached)
    {
        foreach (var (part, position, rotation, scale) in restPose)
            (part.LocalPosition, part.LocalRotation, part.LocalScale) = (position, rotation, scale);
        targetRemainTimer = reached ? Rnd.Range(RemainDurationMin, RemainDurationMax) : -1;
        Object.Get<ClipPlayer>()?.Play(reached ? AnimationIdle : AnimationFly);
    }

    protected override void OnUpdate()
    {
        if (DisplayObject is not { } bird || TargetSpot == null)
            return;

        if (IsResting && (targetRemainTimer -= Time.Delta) <= 0)
            FlyOn();
        if (TargetSpot == null)
            return;

        var way = GetSpotPosition(TargetSpot) - bird.Position;
        float distance = way.GetLength();
        // A resting bird is away from its spot when the building under it was moved.
        bool isThere = distance < Near;
        if (isThere != IsResting)
            SetTargetReached(isThere);
        if (isThere)
            return;

        bird.SetPosition(bird.Position + (way * Math.Min(1, MoveSpeed * Time.Delta / distance)));
        Transform.LocalScale = new Vector3(way.X + way.Z < 0 ? 1 : -1, 1, 1);
    }

    private void RecordRestPose(Transform parent)
    {
        foreach (var part in parent)
        {
            restPose.Add((part, part.LocalPosition, part.LocalRotation, part.LocalScale));
            RecordRestPose(part);
        }
    }

    private void FlyOn() => ChangeTargetSpot(bridge.RequestAvailableSpot(TargetSpot));

    private void HandleSpotsRemoved(TileObjectItem item, IReadOnlyList<Transform> spots)
    {
        if (spots.Contains(TargetSpot))
            FlyOn();
    }

    private void HandleSpotsAdded()
    {
        if (TargetSpot == null)
            FlyOn();
    }

    private void HandlePriorityListChanged()
    {
        if (bridge.RequestPrioritySpot(TargetSpot) is { } spot)
            ChangeTargetSpot(spot);
    }

    /// <summary>Between one bird and the keeper of the perches. Each request names the spot that the bird leaves.</summary>
    public sealed class Bridge(WidgetItem parent)
    {
        public event Action? SpotsAddedEvent, PriorityListChangedEvent;

        public event Action<TileObjectItem, IReadOnlyList<Transform>>? SpotsRemovedEvent;

        public event Func<WidgetItem, Transform?, Transform?>? RequestHomeSpotEvent, RequestAvailableSpotEvent, RequestPrioritySpotEvent;

        public WidgetItem Parent { get; set; } = parent;

        public void OnSpotsAdded() => SpotsAddedEvent?.Invoke();

        public void OnSpotsRemoved(TileObjectItem item, IReadOnlyList<Transform> spots) => SpotsRemovedEvent?.Invoke(item, spots);

        public void OnPriorityListChanged() => PriorityListChangedEvent?.Invoke();

        public Transform? RequestHomeSpot(Transform? oldSpot) => RequestHomeSpotEvent?.Invoke(Parent, oldSpot);

        public Transform? RequestAvailableSpot(Transform? oldSpot) => RequestAvailableSpotEvent?.Invoke(Parent, oldSpot);

        public Transform? RequestPrioritySpot(Transform? oldSpot) => RequestPrioritySpotEvent?.Invoke(Parent, oldSpot);
    }
}

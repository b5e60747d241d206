/*
 * Places the figure by turning its position on the playfield into screen coordinates, with the
 * scene giving the depth, so the depth has to be set again whenever the scene changes. FadeTo and
 * FadeAndDestroy only note the wanted alpha; OnUpdate moves Alpha there step by step and destroys
 * the figure once it has arrived and IsValid is false. The same update drives the animation
 * layers.
 */
using System.Numerics;
using Common.Math;

namespace Vorn.Scenic;

/// <summary>Shows a figure that walks the playfield. Its origin lies between its feet.</summary>
public sealed partial class CharacterDisplayObject : SceneScript, IDisplayObject
{
    private const float FadeSeconds = 0.35f;

    private List<SpriteRenderer> sprites = [];
    private Vector3F? size;
    private float wantedAlpha = 1;

    public event Action<IDisplayObject>? BecameDirtyEvent;

    public Vector3F Position { get; private set; }

    /// <summary>Always 0: a turn changes only the <see cref="Direction"/>.</summary>
    public float Rotation => 0;

    public Direction Direction { get; private set; }

    /// <summary>Measured once. Icons stand at its height, so that of the part "body" counts where there is one.</summary>
    public Vector3F Size => size ??= Measure();

    public Vector3F Dimension => default;

    public IScenicScene? Scene { get; private set; }

    public bool IsValid { get; private set; } = true;

    /// <summary>How much of it is seen, 0 to 1; it moves towards what <see cref="FadeTo"/> has asked for.</summary>
    public float Alpha
    {
        get;
        set
        {
            field = value;
            foreach (var sprite in sprites)
                sprite.Alpha = value;
        }
    } = 1;

    /// <summary>It fades away or has done so; no icon is shown over it meanwhile.</summary>
    public bool IsLeaving => wantedAlpha == 0;

    public void SetPosition(Vector3F position)
    {
        Position = position;
        var place = ScenicConfig.IsometricTransform.SpaceToScreen(position);
        Transform.Position = new Vector3(place.X, place.Y, GetDepth());
        BecameDirtyEvent?.Invoke(this);
    }

    public void SetRotation(float rotation)
    {
        // Turns radians into whole degrees. The arms are tried from top to bottom, so each needs
        // only its lower bound: 1.5708 gives 90, which fails at 113 and fits 68, North; 0.7854
        // gives 45 and is left for NorthEast.
        Direction = (MathFunctions.RoundHalfUp(rotation * 57.29578f) % 360) switch
        {
            >= 338 or < 23 => Direction.East,
            >= 293 => Direction.SouthEast,
            >= 248 => Direction.South,
            >= 203 => Direction.SouthWest,
            >= 158 => Direction.West,
            >= 113 => Direction.NorthWest,
            >= 68 => Direction.North,
            _ => Direction.NorthEast,
        };
        BecameDirtyEvent?.Invoke(this);
    }

    public void SetScene(IScenicScene? scene)
    {
        // It has to leave the old scene while Scene still names it. With null it ends up in none,
        // at depth 0.
        Scene?.RemoveDisplayObject(this);
        Scene = scene;
        scene?.AddDisplayObject(this);
        UpdateDepth();
    }

    public float GetDepth() => Scene?.GetDepth(this) ?? 0;

    public void UpdateDepth() => Transform.Position = Transform.Position with { Z = GetDepth() };

    public void FadeTo(float alpha)
    {
        wantedAlpha = alpha;
        BecameDirtyEvent?.Invoke(this);
    }

    public void FadeAndDestroy() => (IsValid, wantedAlpha) = (false, 0);

    public new void Destroy()
    {
        IsValid = false;
        Scene?.RemoveDisplayObject(this);
        Scene = null;
        Object.Destroy();
    }

    protected override void OnCreate()
    {
        // Gathered once: sprites added later do not follow Alpha.
        sprites = Object.GetAllBelow<SpriteRenderer>(inactive: true);
        if (Animations.Length > 0)
            Play(Animations[0].Name);
    }

    protected override void OnUpdate()
    {
        (oneShotLayer?.IsPlaying(Direction) == true ? oneShotLayer : defaultLayer)?.Update(Direction);
        // The clamp ends exactly on the wanted value, so the two become equal and the fade ends:
        // with a step of 0.2, 0.9 goes to 1, not 1.1.
        if (Alpha != wantedAlpha)
            Alpha = Math.Clamp(wantedAlpha, Alpha - (Time.Delta / FadeSeconds), Alpha + (Time.Delta / FadeSeconds));
        else if (!IsValid)
            Destroy();
    }

    /// <summary>
    /// Takes the height from the origin to the top of the body: a top at 5.5 with the origin at 4
    /// gives 1.5. Without a body, twice the size of the renderer found below counts, or zero when
    /// there is none.
    /// </summary>
    private Vector3F Measure()
    {
        if (Object.FindBelow("body", inactive: true)?.Get<Renderer>()?.Bounds is { } body)
            return new(body.Size.X, body.Max.Y - Transform.Position.Y, body.Size.Z);

        var doubled = Object.GetBelow<Renderer>(inactive: true)?.Bounds.Size * 2 ?? default;
        return new(doubled.X, doubled.Y, doubled.Z);
    }
}

/*
 * Sways a group of mist sprites around its starting point, skipping the work while the group is
 * outside the camera's view.
 */
using System.Numerics;

namespace Tormelin;

/// <summary>Mist that breathes in its sleep: it slides to and fro, but only where somebody looks.</summary>
internal sealed class Drifting : SceneScript
{
    private const float Reach = 0.5f, Speed = 0.35f;

    private readonly float phase = Rnd.Value * MathF.Tau;
    private Box? bounds;

    public static SceneObject Create(SceneObject parent)
    {
        var mist = new SceneObject("mist", parent);
        mist.Add<Drifting>();
        return mist;
    }

    protected override void OnUpdate()
    {
        // Waits for children, as the bounds are measured only once and Aggregate throws on an
        // empty sequence.
        if (Transform.Count == 0 || Camera.Main is not { } camera)
            return;

        var (place, view) = (bounds ??= FindBounds(), camera.View);
        if (place.Max.X < view.Left || place.Min.X > view.Right || place.Max.Y < view.Bottom || place.Min.Y > view.Top)
            return;

        float time = ((float)Time.Now * Speed) + phase;
        // Follows the clock, not the last position: up to 0.5 sideways and about 0.08 up or down.
        Transform.LocalPosition = new Vector3(MathF.Sin(time) * Reach, MathF.Sin(time * 1.7f) * Reach / 6, 0);
    }

    private Box FindBounds() => Object.GetAllBelow<SpriteRenderer>().Select(bank => bank.Bounds).Aggregate((all, next) => all.Enclose(next));
}

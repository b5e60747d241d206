/*
 * Rings take their age from the clock and not from a running sum, so one that was out of sight
 * needs no catching up.
 */
using System.Numerics;

namespace Tormelin;

/// <summary>A ring that spreads on the water around something, again and again.</summary>
internal sealed class Ripple : SceneScript
{
    private const float Seconds = 3.2f;

    private readonly float phase = Rnd.Value;
    private SpriteRenderer ring = null!;
    private float size;

    public static void Create(Vector3 at, SceneObject parent, float size)
    {
        var ring = Plants.Add("ripple", at, parent, size);
        ring.Queue = GroundQueue.Surf;
        var ripple = ring.Object.Add<Ripple>();
        (ripple.ring, ripple.size) = (ring, size);
    }

    protected override void OnUpdate()
    {
        if (!ring.WasVisible)
            return;
        // Age runs from 0 to 1 in each round. The ring grows from 0.6 to 1.4 times its size, is
        // brightest at age 1/7 and has faded out when it starts over.
        float age = (float)(((Time.Now / Seconds) + phase) % 1);
        Transform.LocalScale = new Vector3(size * (0.6f + (0.8f * age)));
        ring.Alpha = Math.Min(age * 6, 1 - age);
    }
}

/*
 * Fills the sea with a fixed fleet of boats, whales and buoys, and moves each by sine waves of the
 * running time. LaunchAll builds them all once; afterwards OnUpdate moves the whole object along
 * its course while only the hull bobs and tilts, so ripple and wake stay level.
 */
using System.Numerics;

namespace Tormelin;

/// <summary>Lies before the coast and sways on its wake.</summary>
internal sealed class Boat : SceneScript
{
    private const float Way = 1.1f, Bob = 0.035f, Lean = 0.04f, Size = 1.25f;

    private static readonly (string Picture, float X, float Y)[] Fleet =
    [
        ("boat", -18.5f, 3.2f), ("boat_fisher", 25, 4), ("boat_swan", -33, 0.5f), ("boat", 35, -3), ("boat_fisher", -42, -7),
        ("boat", 50, -11), ("boat", -38, -62), ("boat_swan", -16, -74), ("boat_fisher", 14, -76), ("boat", 35, -65),
        ("boat_fisher", 57, -53), ("boat", -59, -51), ("whale", -36, 8), ("whale", 53, -6), ("whale", -44, -79),
        // The buoys lead from the empty corners back to the land.
        ("buoy", -52, -68), ("buoy", -46, -64), ("buoy", -41, -59.5f), ("buoy", 57, -67), ("buoy", 51, -63), ("buoy", 45, -58),
    ];

    private Transform hull = null!;
    private Vector3 home;
    /// <summary>
    /// The random phase keeps the fleet out of step; way stays 0 for buoys, which therefore bob
    /// without sailing.
    /// </summary>
    private float phase, way;

    public static void LaunchAll(SceneObject parent)
    {
        foreach (var (picture, x, y) in Fleet)
        {
            var boat = new SceneObject(picture, parent).Add<Boat>();
            // Also scales what hangs below: a bob of 0.035 becomes about 0.044.
            boat.Transform.LocalScale = new Vector3(Size);
            (boat.home, boat.phase) = (new Vector3(x, y, Playfield.DepthAt(y)), Rnd.Value * MathF.Tau);
            boat.hull = Plants.Add(picture, default, boat.Object).Transform;
            Ripple.Create(default, boat.Object, picture == "buoy" ? 0.5f : 1.2f);
            if (picture == "buoy")
                continue;
            boat.way = Way;
            Plants.Add("wake", default, boat.Object, 1.15f).Queue = GroundQueue.Surf;
        }
    }

    protected override void OnUpdate()
    {
        float time = (float)Time.Now + phase, sailed = MathF.Sin(time * 0.12f) * way;
        // Measured from home, so no error builds up. At the far right, 1.1 across goes with 0.55
        // down; a full trip takes about 52 seconds.
        Transform.LocalPosition = home + new Vector3(sailed, sailed / -2, 0);
        hull.LocalPosition = new Vector3(0, MathF.Sin(time * 1.9f) * Bob, 0);
        hull.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Sin(time * 1.3f) * Lean);
    }
}

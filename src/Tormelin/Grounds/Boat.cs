using System.Numerics;

namespace Tormelin;

/// <summary>Lies before the coast and sways.</summary>
internal sealed class Boat : SceneScript
{
    private const float Way = 1.1f, Bob = 0.05f, Lean = 0.025f;

    private static readonly (string Picture, float X, float Y)[] Fleet =
    [
        ("boat", -15.5f, 2.2f), ("boat_fisher", 18.5f, 1.6f), ("boat_swan", -24, -1), ("boat", 30, -5), ("boat_fisher", -38, -8), ("boat", 47, -13),
        ("boat", -36, -62), ("boat_swan", -14, -74), ("boat_fisher", 12, -76), ("boat", 33, -64), ("boat_fisher", 56, -52), ("boat", -58, -50),
        ("whale", -36, 8), ("whale", 53, -9), ("whale", -44, -78), ("whale", 45, -81),
    ];

    private Vector3 home;
    private float phase;

    public static void LaunchAll(SceneObject parent)
    {
        foreach (var (picture, x, y) in Fleet)
        {
            var boat = new SceneObject(picture, parent);
            boat.Transform.LocalPosition = new Vector3(x, y, Playfield.DepthAt(y));
            boat.Add<SpriteRenderer>().Sprite = picture;
            boat.Add<Boat>();
        }
    }

    protected override void OnStart() => (home, phase) = (Transform.LocalPosition, Rnd.Value * MathF.Tau);

    protected override void OnUpdate()
    {
        float time = (float)Time.Now + phase, way = MathF.Sin(time * 0.12f) * Way;
        Transform.LocalPosition = home + new Vector3(way, (way / -2) + (MathF.Sin(time * 1.9f) * Bob), 0);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Sin(time * 1.3f) * Lean);
    }
}

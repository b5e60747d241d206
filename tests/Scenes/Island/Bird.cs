/*
 * Puts a bird on every third bird_spot of an island and switches it between two states: flight is
 * 0 while it sits, and start is the time when the rest ends and the flight begins. OnUpdate waits
 * for start, calls TakeOff once, moves the bird along an arc and calls Sit on arrival. The birds
 * of an island share one list of roofs.
 */
using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Sits on a roof for a while and then flies to another one.</summary>
internal sealed class Bird : SceneScript
{
    private const float UnitsPerSecond = 3, HeightPerSecond = 2.5f;

    // Before everything that it passes.
    private const float AirDepth = 1000;

    private List<Transform> roofs = [];
    private ClipPlayer wings = null!;
    private Vector3 from, to;
    private double start;
    private float flight;

    public static void OnEveryRoof(SceneObject island)
    {
        var roofs = island.GetAllBelow<SpriteRenderer>().SelectMany(building => building.Object.Children)
            .Where(place => place.Name.StartsWith("bird_spot", StringComparison.Ordinal)).Select(place => place.Transform).ToList();
        for (int i = 0; i < roofs.Count; i += 3)
        {
            // from and to begin alike, so the first Sit puts the bird on its own roof.
            var bird = Blueprint.Create("Samples/bird", island).Add<Bird>();
            (bird.roofs, bird.from, bird.to) = (roofs, roofs[i].Position, roofs[i].Position);
        }
    }

    protected override void OnStart()
    {
        wings = Object.Get<ClipPlayer>()!;
        Sit();
    }

    protected override void OnUpdate()
    {
        if (Time.Now < start)
            return;
        if (flight == 0)
            TakeOff();
        float way = (float)(Time.Now - start) / flight;
        // The arc is highest halfway: a flight of 2 seconds rises 0.5 * 0.5 * 2 * 2.5 = 1.25 units
        // there.
        if (way >= 1)
            Sit();
        else
            Transform.Position = (Vector3.Lerp(from, to, Curve.Smooth.At(way))
                + new Vector3(0, way * (1 - way) * flight * HeightPerSecond, 0)) with
            { Z = AirDepth };
    }

    /// <summary>
    /// The draw may hit the roof that the bird sits on; then flight is 0.4 and it hops on the spot.
    /// </summary>
    private void TakeOff()
    {
        (from, to) = (to, roofs[Rnd.Range(0, roofs.Count)].Position);
        flight = 0.4f + Vector2.Distance(new(from.X, from.Y), new(to.X, to.Y)) / UnitsPerSecond;
        Transform.LocalScale = new Vector3(to.X > from.X ? -1 : 1, 1, 1);
        wings.Play("fly");
    }

    private void Sit()
    {
        (flight, start) = (0, Time.Now + Rnd.Range(3, 15f));
        Transform.Position = to - new Vector3(0, 0, 2);
        wings.Play("idle");
    }
}

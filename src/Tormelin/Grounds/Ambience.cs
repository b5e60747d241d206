using System.Numerics;

namespace Tormelin;

/// <summary>Lays sea and wind under the tunes: the sea near the coast, the wind over the mist and from far above.</summary>
internal sealed class Ambience : SceneScript
{
    // The view is listened to at so many points in each direction; the outer ones lie beyond its edges.
    private const int Points = 5;
    private const float Beyond = 1.3f, FarthestSize = 16, ChangePerSecond = 0.5f;

    private float sea, wind;

    public Headland Headland { get; set; } = null!;

    protected override void OnUpdate()
    {
        if (Camera.Main is not { } camera || AudioPlayer.Current is not { } player)
            return;

        var (water, mist) = (0f, 0f);
        for (int i = 0; i < Points * Points; i++)
        {
            var part = (((new Vector2(i % Points, i / Points) / (Points - 1)) - new Vector2(0.5f)) * Beyond) + new Vector2(0.5f);
            var place = Playfield.FromWorld(camera.ViewportToWorld(new Vector3(part, 0)));
            var (x, z) = ((int)MathF.Ceiling(place.X), (int)MathF.Floor(place.Y));
            if (!Coast.IsLand(x, z))
                water += 1f / (Points * Points);
            else if (Headland.IsAsleep(x, z))
                mist += 1f / (Points * Points);
        }

        player.Sustain("ambience_sea", Approach(ref sea, Math.Min(1, 0.12f + (2 * water))));
        player.Sustain("ambience_wind", Approach(ref wind, (0.45f * camera.Size / FarthestSize) + (0.55f * mist)));
    }

    private static float Approach(ref float volume, float wanted) =>
        volume += Math.Clamp(wanted - volume, -ChangePerSecond * Time.Delta, ChangePerSecond * Time.Delta);
}

using System.Numerics;

namespace Tormelin;

/// <summary>Lets everything below its object appear, or grow faint until it is gone.</summary>
internal sealed class Fading : SceneScript
{
    public const float Seconds = 2.5f;

    private const float MistDrift = 1.2f;

    private List<SpriteRenderer> sprites = [];
    private List<MeshRenderer> floors = [];

    // Above 1 the thing is whole, and waits for its turn to fade.
    private float strength = 1, change, drift;

    /// <summary>In the first half of the time.</summary>
    public static void In(SceneObject thing) => Begin(thing, 2 / Seconds).Show(0);

    /// <summary>In the second half of the time, when what fades in at its place is whole: what both show never gets faint.</summary>
    public static void GiveWay(SceneObject thing) => Begin(thing, -2 / Seconds).strength *= 2;

    public static void MoveOver(SceneObject mist) => Begin(mist, -1 / Seconds).drift = MistDrift;

    protected override void OnUpdate()
    {
        Show(strength + (change * Time.Delta));
        if (drift != 0)
            Transform.LocalPosition += new Vector3(drift * Time.Delta, 0, 0);
        if (change < 0 && strength <= 0)
            Object.Destroy();
        else if (change > 0 && strength >= 1)
            Destroy();
    }

    private static Fading Begin(SceneObject thing, float change)
    {
        // The next land may wake up before the last one has settled.
        var fading = thing.Get<Fading>() ?? thing.Add<Fading>();
        (fading.sprites, fading.floors) = (thing.GetAllBelow<SpriteRenderer>(inactive: true), thing.GetAllBelow<MeshRenderer>());
        fading.change = change;
        return fading;
    }

    private void Show(float value)
    {
        strength = value;
        float alpha = Math.Clamp(value, 0, 1);
        foreach (var sprite in sprites)
            sprite.Alpha = change > 0 ? alpha : Math.Min(sprite.Alpha, alpha);
        foreach (var floor in floors)
            floor.Material.Color = floor.Material.Color with { A = (byte)(byte.MaxValue * alpha * alpha) };
    }
}

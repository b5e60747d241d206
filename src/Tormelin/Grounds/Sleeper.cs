using System.Numerics;

namespace Tormelin;

/// <summary>The mist's face. It breathes, and snores for a player who comes near.</summary>
public sealed class Sleeper : SceneScript
{
    private const float SecondsPerBreath = 4.6f, Earshot = 7;
    private const int BreathsPerSnore = 3;

    public SceneObject Body = null!;

    private int snores;

    protected override void OnUpdate()
    {
        double breaths = Time.Now / SecondsPerBreath;
        float fullness = (float)Math.Sin(breaths * Math.Tau);
        Body.Transform.LocalScale = new Vector3(1 + (0.025f * fullness), 1 + (0.05f * fullness), 1);
        if (snores == (int)(breaths / BreathsPerSnore))
            return;

        snores = (int)(breaths / BreathsPerSnore);
        if (Camera.Main is { } camera && ((camera.Transform.Position - Transform.Position) with { Z = 0 }).Length() < Earshot)
            AudioPlayer.Current?.Play("mist_snore");
    }
}

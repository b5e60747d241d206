namespace Tormelin;

/// <summary>Lets the light on a land swell and fade.</summary>
public sealed class ZonePulse : Tween
{
    public ZonePulse() => (Duration, Style) = (0.6f, TweenStyle.PingPong);

    protected override void Apply(float factor, bool finished) =>
        Object.Get<MeshRenderer>()!.Material.Color = Color32.White.Faded(1 - (0.3f * factor));
}

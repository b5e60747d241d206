namespace Tormelin;

/// <summary>Mist that moves over: everything below its object grows faint, and then it is gone.</summary>
internal sealed class Vanishing : SceneScript
{
    private const float Seconds = 2.5f, Drift = 1.2f;

    private List<SpriteRenderer> sprites = [];
    private float passed;

    protected override void OnStart() => sprites = Object.GetAllBelow<SpriteRenderer>(inactive: true);

    protected override void OnUpdate()
    {
        passed += Time.Delta;
        foreach (var sprite in sprites)
            sprite.Alpha = Math.Max(0, 1 - (passed / Seconds));
        Transform.LocalPosition += new System.Numerics.Vector3(Drift * Time.Delta, 0, 0);
        if (passed >= Seconds)
            Object.Destroy();
    }
}

namespace Tormelin;

/// <summary>Mist that moves over: everything below its object grows faint, and then it is gone.</summary>
internal sealed class Vanishing : SceneScript
{
    private const float Seconds = 2.5f, Drift = 1.2f;

    private List<SpriteRenderer> sprites = [];
    private List<MeshRenderer> floors = [];
    private float passed;

    protected override void OnStart() =>
        (sprites, floors) = (Object.GetAllBelow<SpriteRenderer>(inactive: true), Object.GetAllBelow<MeshRenderer>());

    protected override void OnUpdate()
    {
        passed += Time.Delta;
        float left = Math.Max(0, 1 - (passed / Seconds));
        foreach (var sprite in sprites)
            sprite.Alpha = Math.Min(sprite.Alpha, left);
        foreach (var floor in floors)
            floor.Material.Color = floor.Material.Color with { A = (byte)(byte.MaxValue * left * left) };
        Transform.LocalPosition += new System.Numerics.Vector3(Drift * Time.Delta, 0, 0);
        if (passed >= Seconds)
            Object.Destroy();
    }
}

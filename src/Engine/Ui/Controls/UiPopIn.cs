using System.Numerics;

namespace Engine;

/// <summary>Lets its object swing into view whenever it is shown.</summary>
public sealed class UiPopIn : SceneScript
{
    public float From = 0.9f, Seconds = 0.28f;

    // Fast at first, a little beyond the goal, and back.
    internal static readonly Curve Swing =
        new(new Curve.Key(0, 0, 0, 3), new Curve.Key(0.6f, 1.12f, 0.4f, 0.4f), new Curve.Key(1, 1, 0, 0));

    private double shown;

    protected override void OnEnable()
    {
        shown = Time.Now;
        Show(0);
    }

    protected override void OnUpdate()
    {
        if (shown >= 0)
            Show((float)((Time.Now - shown) / Seconds));
    }

    protected override void OnDisable() => Transform.LocalScale = Vector3.One;

    private void Show(float factor)
    {
        Transform.LocalScale = new Vector3(new Vector2(From + (1 - From) * Swing.At(factor)), 1);
        if (factor >= 1)
            shown = -1;
    }
}

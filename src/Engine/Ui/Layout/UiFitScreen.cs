using System.Numerics;

namespace Engine;

/// <summary>Makes all below it smaller, as a whole, on a screen that is too narrow for a widget.</summary>
public sealed class UiFitScreen : UiAnchor
{
    public UiWidget? Widget;

    /// <summary>Room beside the widget, at both sides together, for what sticks out of it.</summary>
    public float Margin = 22;

    /// <summary>Above 0 it appears so far from the side that is away from the pointer: what was clicked stays in sight.</summary>
    public float Aside;

    internal override void Fit()
    {
        Room = Widget == null ? 0 : Widget.Width + Margin;
        base.Fit();
    }

    protected override void OnEnable()
    {
        if (Aside > 0)
            (Side, Offset) = Input.Pointer.X < Screen.Width / 2f ? (Pivot.Right, new(-Aside, 0)) : (Pivot.Left, new Vector2(Aside, 0));
        base.OnEnable();
    }
}

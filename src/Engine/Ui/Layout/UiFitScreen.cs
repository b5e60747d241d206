namespace Engine;

/// <summary>Makes all below it smaller, as a whole, on a screen that is too narrow for a widget.</summary>
public sealed class UiFitScreen : UiAnchor
{
    public UiWidget? Widget;

    /// <summary>Room beside the widget, at both sides together, for what sticks out of it.</summary>
    public float Margin = 22;

    internal override void Fit()
    {
        Room = Widget == null ? 0 : Widget.Width + Margin;
        base.Fit();
    }
}

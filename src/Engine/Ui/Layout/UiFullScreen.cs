namespace Engine;

/// <summary>Spreads the widget of its object over the whole screen.</summary>
public sealed class UiFullScreen : UiAnchor
{
    /// <summary>Beyond each side, for windows that swing while they open.</summary>
    public float Margin = 4;

    internal override void Fit()
    {
        base.Fit();
        if (Object.Get<UiWidget>() is { } widget)
            (widget.Width, widget.Height) = (UiRoot.Visible.X + 2 * Margin, UiRoot.Visible.Y + 2 * Margin);
    }
}

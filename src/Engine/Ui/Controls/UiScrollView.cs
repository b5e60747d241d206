using System.Numerics;

namespace Engine;

/// <summary>
/// Moves the panel on the same object behind its own clip region: by dragging, with momentum, by wheel and scroll bars.
/// </summary>
public sealed partial class UiScrollView : SceneScript, IDrag, IScroll
{
    public ScrollMovement Movement;

    /// <summary>The content springs back when it was drawn beyond its end.</summary>
    public bool Restrict = true;

    /// <summary>Clear room around the content.</summary>
    public Vector2 Margin;

    public UiScrollBar? VerticalBar, HorizontalBar;

    /// <summary>UI units for one notch of the wheel.</summary>
    public float WheelStep = 40;

    private UiPanel? panel;
    private Rect content;
    private int shape = -1;

    /// <summary>The panel that it moves.</summary>
    public UiPanel Panel =>
        panel ??= Object.Get<UiPanel>() ?? throw new InvalidOperationException($"{this} needs a {nameof(UiPanel)} on its own object.");

    private Vector2 Axes => Movement switch
    {
        ScrollMovement.Vertical => Vector2.UnitY,
        ScrollMovement.Horizontal => Vector2.UnitX,
        _ => Vector2.One,
    };

    /// <summary>Shows the beginning of the content.</summary>
    public void ResetPosition()
    {
        StopMomentum();
        Measure();
        var clip = Panel.ClipBox;
        Move(new Vector2(clip.Left - content.Left, clip.Top - content.Top));
        UpdateBars(recalculate: false);
    }

    /// <summary>Moves the content, as far as the view can move at all.</summary>
    public void Move(Vector2 by)
    {
        by *= Axes;
        if (by == Vector2.Zero)
            return;
        Transform.LocalPosition += new Vector3(by, 0);
        Panel.ClipOffset -= by;
    }

    /// <summary>Brings the content back within its bounds, at once or with a spring.</summary>
    public void RestrictWithinBounds(bool instant)
    {
        Measure();
        var back = WayBack(Vector2.Zero);
        if (back == Vector2.Zero)
            return;
        if (instant)
            Move(back);
        else
            Spring(back, SpringStrength);
    }

    /// <summary>Glides until the middle of something in the list lies in the middle of the view, or as near as the list allows.</summary>
    public void SpringTo(Transform target)
    {
        Measure();
        var middle = Transform.ToLocal(target.Position);
        var way = (Panel.ClipBox.Center - new Vector2(middle.X, middle.Y)) * Axes;
        Spring(Restrict ? way + WayBack(way) : way, SpringStrength);
    }

    /// <summary>Ends every movement that goes on by itself.</summary>
    public void StopMomentum() => (speed, springing) = (Vector2.Zero, false);

    /// <param name="recalculate">The content itself has changed.</param>
    public void UpdateBars(bool recalculate)
    {
        if (recalculate)
            shape = -1;
        Measure();
        var clip = Panel.ClipBox;
        float height = content.Height - clip.Height, width = content.Width - clip.Width;
        VerticalBar?.Show(height > 0 ? Math.Clamp((content.Top - clip.Top) / height, 0, 1) : 0,
            content.Height > 0 ? Math.Min(1, clip.Height / content.Height) : 1);
        HorizontalBar?.Show(width > 0 ? Math.Clamp((clip.Left - content.Left) / width, 0, 1) : 0,
            content.Width > 0 ? Math.Min(1, clip.Width / content.Width) : 1);
    }

    /// <summary>Shows a place between the beginning (0) and the end (1) of the content.</summary>
    internal void Show(float value, UiScrollBar bar)
    {
        StopMomentum();
        Measure();
        var clip = Panel.ClipBox;
        Move(bar == HorizontalBar
            ? new Vector2(clip.Left - (content.Width - clip.Width) * value - content.Left, 0)
            : new Vector2(0, clip.Top + (content.Height - clip.Height) * value - content.Top));
        UpdateBars(recalculate: false);
    }

    /// <summary>The content's place around the panel; it only changes when something in the panel does, never by scrolling.</summary>
    private void Measure()
    {
        if (shape == UiPanel.Shape)
            return;
        shape = UiPanel.Shape;
        var bounds = UiWidget.BoundsBelow(Transform, Transform,
            static item => item.ActiveSelf || item.Get<UiDragScroll>() is { OutOfSight: true }) ?? Panel.ClipBox;
        content = new Rect(bounds.Left - Margin.X, bounds.Bottom - Margin.Y, bounds.Right + Margin.X, bounds.Top + Margin.Y);
    }

    /// <summary>What is missing, after a movement, until the view is full of content. Short content stays at the upper left.</summary>
    private Vector2 WayBack(Vector2 after)
    {
        var (clip, moved) = (Panel.ClipBox, content.Moved(after));
        float x = moved.Width <= clip.Width || moved.Left > clip.Left ? clip.Left - moved.Left : Math.Max(0, clip.Right - moved.Right);
        float y = moved.Height <= clip.Height || moved.Top < clip.Top ? clip.Top - moved.Top : Math.Min(0, clip.Bottom - moved.Bottom);
        return new Vector2(x, y) * Axes;
    }
}

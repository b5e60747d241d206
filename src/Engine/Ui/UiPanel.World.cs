using System.Numerics;

namespace Engine;

/// <remarks>In the world a panel with all its widgets is one piece, at the depth of its object.</remarks>
public sealed partial class UiPanel
{
    // Widgets come and go without telling, so each frame looks whether one of them is on the screen.
    private static readonly Rect Everywhere = new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue),
        InView = new(-1, -1, 1, 1);

    int IDrawable.Place { get; set; } = -1;

    int IDrawable.Look => 0;

    void IDrawable.Measure(ref DrawItem item, Span<Vertex> corners) => (item.Bounds, item.Queue) = (Everywhere, Material.DefaultQueue);

    void IDrawable.Draw(IBackend target, in Matrix4x4 view)
    {
        foreach (var widget in Widgets)
        {
            if (widget.Box.Grown(Overhang).Within(widget.Transform.World).Within(view).Meets(InView))
            {
                Draw(target, view);
                return;
            }
        }
    }
}

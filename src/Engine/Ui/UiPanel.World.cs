using System.Numerics;

namespace Engine;

/// <remarks>In the world a panel with all its widgets is one piece, at the depth of its object.</remarks>
public sealed partial class UiPanel
{
    // Widgets come and go without telling; a few hidden ones cost less than a look at all of them.
    private static readonly Rect Everywhere = new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue);

    int IDrawable.Place { get; set; } = -1;

    int IDrawable.Look => 0;

    void IDrawable.Measure(ref DrawItem item, Span<Vertex> corners) => (item.Bounds, item.Queue) = (Everywhere, Material.DefaultQueue);

    void IDrawable.Draw(IBackend target, in Matrix4x4 view) => Draw(target, view);
}

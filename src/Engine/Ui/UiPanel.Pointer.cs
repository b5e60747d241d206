using System.Numerics;

namespace Engine;

public sealed partial class UiPanel
{
    // In drawing order; few of the widgets, so that the pointer need not look at all of them in every frame.
    private readonly List<UiWidget> catchers = [];

    /// <summary>The object of the topmost widget at a point of the world that catches the pointer.</summary>
    /// <param name="lifted">Left out, with all below it.</param>
    internal SceneObject? Under(Vector2 point, SceneObject? lifted)
    {
        if (WorldClip() is { } clip && !clip.Contains(point))
            return null;
        _ = Widgets;
        for (int i = catchers.Count - 1; i >= 0; i--)
        {
            if (catchers[i] is var widget && Covers(widget, point) && !(lifted != null && widget.Object.IsWithin(lifted)))
                return widget.Object;
        }
        // A list also moves where nothing lies in it.
        return Clips && CatchesPointer(Object) ? Object : null;
    }

    /// <summary>Whether a widget of this panel is seen at a point of the world, unless something lies above it.</summary>
    internal bool Shows(UiWidget widget, Vector2 point) => Covers(widget, point) && WorldClip()?.Contains(point) != false;

    private static bool Covers(UiWidget widget, Vector2 point)
    {
        ref readonly var world = ref widget.Transform.World;
        float area = world.M11 * world.M22 - world.M12 * world.M21;
        if (area == 0)
            return false;
        var from = point - new Vector2(world.M41, world.M42);
        return widget.Box.Contains(new Vector2(from.X * world.M22 - from.Y * world.M21, from.Y * world.M11 - from.X * world.M12) / area);
    }

    private static bool CatchesPointer(SceneObject item)
    {
        foreach (var component in item.Components)
        {
            if (component is IPointer or IDrag && component.Running)
                return true;
        }

        return false;
    }
}

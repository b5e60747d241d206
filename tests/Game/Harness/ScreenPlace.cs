using System.Numerics;

namespace Tormelin.Tests;

/// <summary>Where things of the user interface lie, in pixels from the lower left corner, and what tests call them.</summary>
internal static class ScreenPlace
{
    public static Rect Whole => new(0, 0, Screen.Width, Screen.Height);

    public static string NameOf(SceneObject item) => item.Name.Replace("(Clone)", "", StringComparison.Ordinal);

    /// <summary>From its window down.</summary>
    public static string PathOf(SceneObject item) =>
        item.Parent is { } parent && item.Get<WidgetWindow>() == null ? $"{PathOf(parent)}/{NameOf(item)}" : NameOf(item);

    /// <summary>The object's own widget, or else all below it.</summary>
    public static Rect Of(SceneObject item) => Of(
        item.Get<UiWidget>()?.Box ?? UiWidget.BoundsBelow(item.Transform, item.Transform, inactive: !item.Active) ?? default,
        item.Transform);

    /// <param name="box">Around the place.</param>
    public static Rect Of(Rect box, Transform place)
    {
        var root = UiRoot.Current!.Transform;
        Matrix4x4.Invert(root.World, out var toRoot);
        return box.Within(place.World * toRoot).Scaled(UiRoot.PixelsPerUnit).Moved(Screen.Size / 2);
    }

    /// <summary>What the nearest panel that cuts the object off lets be seen; none if no panel does.</summary>
    public static Rect? ClipOf(SceneObject item) => item.Get<UiPanel>() is { Clips: true } panel
        ? Of(panel.ClipBox, item.Transform)
        : item.Parent is { } parent ? ClipOf(parent) : null;
}

using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// The object below which windows live. One UI unit is <see cref="PixelsPerUnit"/> pixels, so that at least 320 units of
/// height and 480 of width are visible in every window; the scale follows each change of its size.
/// </summary>
public sealed class UiRoot : Component
{
    private readonly List<UiPanel> panels = [];
    private readonly List<long> order = [];
    private int shape = -1;
    private Vector2 fitted;

    public static UiRoot? Current { get; private set; }

    public static float PixelsPerUnit => Math.Min(Screen.Width / 480f, Math.Max(Screen.Height / 320f, 1));

    /// <summary>Width and height of the screen in UI units.</summary>
    public static Vector2 Visible => Screen.Size / PixelsPerUnit;

    /// <summary>Shows UI units around the middle of the screen.</summary>
    internal static Matrix4x4 ScreenView => Matrix4x4.CreateScale(2 / Visible.X, 2 / Visible.Y, 0);

    /// <summary>The panels of the last frame.</summary>
    internal List<UiPanel> Drawn { get; } = [];

    /// <summary>From back to front.</summary>
    internal List<UiPanel> Panels
    {
        get
        {
            if (shape == UiPanel.Shape)
                return panels;
            shape = UiPanel.Shape;
            panels.Clear();
            order.Clear();
            Collect(Object);
            CollectionsMarshal.AsSpan(order).Sort(CollectionsMarshal.AsSpan(panels));
            return panels;
        }
    }

    /// <summary>Where a point of the screen lies in UI units around the middle.</summary>
    public static Vector2 FromScreen(Vector2 pixels) => (pixels - Screen.Size / 2) / PixelsPerUnit;

    /// <summary>Where the pointer is, seen from an object of the user interface.</summary>
    public static Vector2 PointerIn(Transform place)
    {
        if (Current is not { } root)
            return Vector2.Zero;
        var point = place.ToLocal(new Vector3(root.ToWorld(Input.Pointer), place.Position.Z));
        return new(point.X, point.Y);
    }

    /// <summary>Where a point of the screen lies among the objects of the user interface.</summary>
    internal Vector2 ToWorld(Vector2 pixels)
    {
        var place = Transform.ToWorld(new Vector3(FromScreen(pixels), 0));
        return new(place.X, place.Y);
    }

    internal void Fit()
    {
        float scale = 2f / Screen.Height;
        Transform.LocalScale = new Vector3(scale, scale, scale);
        if (fitted == Screen.Size)
            return;
        fitted = Screen.Size;
        foreach (var anchor in Object.GetAllBelow<UiAnchor>())
            anchor.Fit();
    }

    internal void Draw(IBackend target)
    {
        var size = 2 * new Vector2(1, 1) / (Visible * Transform.WorldScale.Y);
        var view = Matrix4x4.CreateScale(size.X, size.Y, 0);
        view.Translation = new Vector3(-Transform.Position.X * size.X, -Transform.Position.Y * size.Y, 0);
        target.SetCamera(view);
        UiEntrance.Displace();
        try
        {
            int afterimages = 0;
            Drawn.Clear();
            foreach (var panel in Panels)
            {
                UiAfterimage.DrawBehind(panel.Depth, ref afterimages, target);
                panel.Draw(target, view);
                Drawn.Add(panel);
            }
            UiAfterimage.DrawBehind(int.MaxValue, ref afterimages, target);
        }
        finally
        {
            UiEntrance.PutBack();
        }
    }

    protected override void OnEnable() => Current = this;

    protected override void OnDisable()
    {
        if (Current == this)
            Current = null;
    }

    private void Collect(SceneObject item)
    {
        if (item.Get<UiPanel>() is { Running: true } panel)
        {
            order.Add((long)panel.Depth << 32 | (uint)panels.Count);
            panels.Add(panel);
        }
        foreach (var child in item.Transform)
        {
            if (child.Object.ActiveSelf)
                Collect(child.Object);
        }
    }
}

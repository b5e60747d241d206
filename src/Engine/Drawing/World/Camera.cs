using System.Numerics;

namespace Engine;

/// <summary>
/// Looks along z, from near to far, without perspective: what it sees does not shrink with the distance.
/// Points of the screen are pixels from the lower left corner, points of the view go from 0 to 1;
/// the z of both is the distance from the camera.
/// </summary>
public sealed class Camera : Component
{
    // So many frames a picture has to be read before it is seen, and so many units of the world it is away when the camera sets off.
    private const float FramesAhead = 20, Margin = 1;

    private static readonly List<Camera> All = [];

    private Rect? lastView;

    /// <summary>Half the visible height, in units of the world.</summary>
    public float Size = 5;

    public float Near = 0.3f, Far = 4000;

    /// <summary>In degrees. The developer console sets it; without perspective it changes no picture.</summary>
    public float FieldOfView = 60;

    /// <summary>One bit for each layer, see <see cref="Layers"/>.</summary>
    public int Mask = ~Layers.Bit(Layers.UI);

    /// <summary>Greater is drawn later, over the others.</summary>
    public int Order;

    /// <summary>The one that shows the world.</summary>
    public static Camera? Main => InOrder.Find(static camera => (camera.Mask & Layers.Bit(Layers.Default)) != 0);

    internal static List<Camera> InOrder
    {
        get
        {
            // Few and nearly always in order, so this is one walk without a swap.
            for (int i = 1; i < All.Count; i++)
            {
                for (int at = i; at > 0 && All[at].Order < All[at - 1].Order; at--)
                    (All[at], All[at - 1]) = (All[at - 1], All[at]);
            }

            return All;
        }
    }

    /// <summary>What it shows of the world.</summary>
    public Rect View
    {
        get
        {
            var (center, half) = (Transform.Position, HalfView);
            return new(center.X - half.X, center.Y - half.Y, center.X + half.X, center.Y + half.Y);
        }
    }

    private Vector2 HalfView => new(Size * Screen.Width / Screen.Height, Size);

    public Ray ScreenToRay(Vector3 point) => ViewportToRay(ScreenToViewport(point));

    public Ray ViewportToRay(Vector3 point) => new(ViewportToWorld(point with { Z = Near }), Vector3.UnitZ);

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(ScreenToViewport(point));

    public Vector3 WorldToScreen(Vector3 point) => ViewportToScreen(WorldToViewport(point));

    public Vector3 ViewportToWorld(Vector3 point)
    {
        var half = HalfView;
        return Transform.Position + new Vector3((2 * point.X - 1) * half.X, (2 * point.Y - 1) * half.Y, point.Z);
    }

    public Vector3 WorldToViewport(Vector3 point)
    {
        var (from, half) = (point - Transform.Position, HalfView);
        return new((from.X / half.X + 1) / 2, (from.Y / half.Y + 1) / 2, from.Z);
    }

    public static Vector3 ScreenToViewport(Vector3 point) => new(point.X / Screen.Width, point.Y / Screen.Height, point.Z);

    public static Vector3 ViewportToScreen(Vector3 point) => new(point.X * Screen.Width, point.Y * Screen.Height, point.Z);

    /// <summary>What it shows and, if it goes on moving as it does, will show soon. To be asked once in each frame.</summary>
    internal Rect Foresee()
    {
        var view = View;
        var (before, farthest) = (lastView ?? view, view.Height / 2);
        lastView = view;
        return new Rect(
            Ahead(before.Left, view.Left), Ahead(before.Bottom, view.Bottom), Ahead(before.Right, view.Right), Ahead(before.Top, view.Top))
            .Enclosing(view).Grown(Margin);

        float Ahead(float before, float now) => now + Math.Clamp((now - before) * FramesAhead, -farthest, farthest);
    }

    /// <summary>From the world to the screen, where -1 is left or bottom and 1 right or top.</summary>
    internal Matrix4x4 Projection()
    {
        var view = View;
        return Matrix4x4.CreateOrthographicOffCenter(view.Left, view.Right, view.Bottom, view.Top, -1, 1);
    }

    protected override void OnEnable() => All.Add(this);

    protected override void OnDisable() => All.Remove(this);
}

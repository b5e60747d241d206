using System.Numerics;
using Engine;

namespace Tormelin.Scenes;

/// <summary>Moves the camera as the player drags, lets it glide on, and comes nearer to what lies under the pointer.</summary>
internal sealed class Traveller : SceneScript
{
    private const float Nearest = 3, Farthest = 10, ZoomPerNotch = 0.88f;

    // What is left to do shrinks by this rate, per second.
    private const float ZoomHaste = 12, Friction = 4, Grip = 25;

    private static readonly Rect Reach = new(-10, -4, 6, 8);

    private Camera camera = null!;
    private Vector2 pointer, speed;
    private float wanted;
    private bool dragging;

    protected override void OnStart()
    {
        camera = Object.Get<Camera>()!;
        wanted = camera.Size;
    }

    protected override void OnUpdate()
    {
        Drag();
        Zoom();
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with
        {
            X = Math.Clamp(place.X, Reach.Left, Reach.Right),
            Y = Math.Clamp(place.Y, Reach.Bottom, Reach.Top),
        };
    }

    private void Drag()
    {
        var way = Vector2.Zero;
        if (Input.MouseDown)
            dragging = UiEvents.Hovered == null;
        else if (dragging)
            way = (pointer - Input.Pointer) * (2 * camera.Size / Screen.Height);
        pointer = Input.Pointer;
        if (dragging && Time.Delta > 0)
            // Of the last moments, so that a hand that rests before it lets go does not throw.
            speed = Vector2.Lerp(speed, way / Time.Delta, Share(Grip));
        else
            way = speed * Time.Delta;
        dragging &= Input.MouseHeld;
        if (!dragging)
            speed *= 1 - Share(Friction);
        Transform.LocalPosition += new Vector3(way, 0);
    }

    private void Zoom()
    {
        if (UiEvents.Hovered == null)
            wanted = Math.Clamp(wanted * MathF.Pow(ZoomPerNotch, Input.Wheel), Nearest, Farthest);
        if (Math.Abs(camera.Size - wanted) < 0.001f)
            return;
        var point = new Vector3(Input.Pointer, 0);
        var before = camera.ScreenToWorld(point);
        camera.Size += (wanted - camera.Size) * Share(ZoomHaste);
        Transform.LocalPosition += before - camera.ScreenToWorld(point);
    }

    private static float Share(float rate) => 1 - MathF.Exp(-rate * Time.Delta);
}

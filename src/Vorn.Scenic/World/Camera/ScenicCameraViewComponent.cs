using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Drags the playfield, lets it glide on, and comes nearer by the wheel or two fingers.</summary>
public sealed class ScenicCameraViewComponent(IScenicModuleMediator parentMediator, IReadOnlyList<ScenicWindowElement> windowElements)
    : IScenicViewComponent
{
    // The values were tuned at this pace.
    private const float FramesPerSecond = 48;

    private const float NotchStep = 0.1f * -500 / FramesPerSecond, PinchStep = -1.5f / FramesPerSecond, MoveDecelerateSpeed = 10;

    // The part of a notch's way that is done in one of those frames.
    private const float ZoomEase = 0.25f;

    private readonly ScenicCamera camera = parentMediator.Facade.CameraManager.MainCamera;

    // By how much the camera glides in each of those frames.
    private Vector3 lastTouchDelta;
    private float zoomLeft, fingerDistance;

    public void Activate()
    {
        foreach (var element in windowElements)
            element.OnInputEvent += HandleInputEvent;
    }

    public void Deactivate()
    {
        foreach (var element in windowElements)
            element.OnInputEvent -= HandleInputEvent;
    }

    private void HandleInputEvent(ScenicWindowElement sender, InputEventArgs args)
    {
        float frames = args.DeltaTime * FramesPerSecond;
        if (Input.Touches is [var first, var second])
        {
            Pinch(Vector2.Distance(first.Position, second.Position));
            return;
        }

        fingerDistance = 0;
        if (Input.Wheel != 0)
        {
            lastTouchDelta = Vector3.Zero;
            zoomLeft += Input.Wheel * NotchStep;
        }

        if (zoomLeft != 0)
            Zoom(frames);
        if (Input.MouseHeld)
            Drag(args.InputHandler.TouchDelta, frames);
        else if (lastTouchDelta != Vector3.Zero)
            Glide(frames);
    }

    private void Pinch(float distance)
    {
        lastTouchDelta = Vector3.Zero;
        if (fingerDistance > 0)
            camera.OrthographicSize += (distance - fingerDistance) * PinchStep;
        fingerDistance = distance;
    }

    /// <summary>What lies under the pointer stays there.</summary>
    private void Zoom(float frames)
    {
        float change = MathF.Abs(zoomLeft) < 0.01f ? zoomLeft : zoomLeft * Math.Min(1, frames * ZoomEase);
        zoomLeft -= change;
        var pointer = new Vector3(Input.Pointer, 0);
        var before = camera.ScreenToWorldPoint(pointer);
        camera.OrthographicSize += change;
        camera.Position += before - camera.ScreenToWorldPoint(pointer);
    }

    private void Drag(Vector3 delta, float frames)
    {
        camera.Position += delta;
        // A hand that rests for a moment before it lets go does not throw.
        lastTouchDelta = frames > 0 ? Vector3.Lerp(lastTouchDelta, delta / frames, Math.Min(1, frames / 2)) : lastTouchDelta;
    }

    private void Glide(float frames)
    {
        float before = lastTouchDelta.Length(), after = before * MathF.Pow(1 - (MoveDecelerateSpeed / FramesPerSecond), frames);
        lastTouchDelta = after < 0.001f ? Vector3.Zero : lastTouchDelta * (after / before);
        camera.Position += lastTouchDelta * frames;
    }
}

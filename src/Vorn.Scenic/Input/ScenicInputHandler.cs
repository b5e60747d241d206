using System.Numerics;

namespace Vorn.Scenic;

/// <summary>
/// Makes of the pointer what the view wants to know: was something clicked in this frame, the user interface or the world,
/// and how far was the world dragged. Listeners are called back, right after each evaluation.
/// </summary>
public sealed class ScenicInputHandler
{
    // Shares of the screen's width and height.
    private const float UiClickDistanceTolerance = 0.035f, WorldClickDistanceTolerance = 0.04f;

    private Action<ScenicInputHandler, float>? onUpdateCallback;
    private Vector2 pressPosition, lastPosition;
    private float clickLength;
    private bool pressedUi, validClick, validDelta;

    public enum EventTarget
    {
        None = 0,
        UI = 1,
        World = 2,
    }

    /// <summary>The click that ended in this frame.</summary>
    public EventTarget Clicked { get; private set; }

    /// <summary>In pixels from the lower left corner.</summary>
    public Vector2 ClickPosition { get; private set; }

    /// <summary>How far the camera has to go to keep the world under the pointer. Only set while the callbacks run.</summary>
    public Vector3 TouchDelta { get; set; }

    /// <summary>What the pointer rests on.</summary>
    public ScenicWorldHover Hover { get; } = new();

    /// <param name="callback">Gets this handler and the seconds since the last frame.</param>
    public void RegisterUpdate(Action<ScenicInputHandler, float> callback)
    {
        ArgumentNullException.ThrowIfNull(callback);
        onUpdateCallback += callback;
    }

    public void UnregisterUpdate(Action<ScenicInputHandler, float>? callback) => onUpdateCallback -= callback;

    /// <summary>Swallows the click for the rest of the frame.</summary>
    public void ResetClick() => (Clicked, ClickPosition) = (EventTarget.None, Vector2.Zero);

    public void SetClick(Vector2 position, EventTarget target) => (Clicked, ClickPosition) = (target, position);

    /// <summary>Whether this frame's click has hit the thing, and nothing before it. The pointer is a hand over it.</summary>
    public bool TakesTap(Transform thing)
    {
        if (Hover.Hits is [var hovered, ..] && hovered.Transform == thing)
            Hover.OfferTap();
        return Clicked == EventTarget.World && Camera.Main is { } camera
            && ScenicCollision.Raycast(camera.ScreenToRay(new Vector3(ClickPosition, 0)), out var hit, camera.Mask)
            && hit.Transform == thing;
    }

    /// <summary>Called once per frame, by the loader only.</summary>
    public void Update(float deltaTime)
    {
        ResetClick();
        var pointer = Input.Pointer;
        // Two fingers zoom: they neither click nor drag.
        if (Input.Touches.Count > 1)
            validClick = validDelta = false;

        // A click may go down and up within one frame.
        if (Input.MouseDown)
            StartPress(pointer);
        else if (Input.MouseHeld || Input.MouseUp)
            Move(pointer);
        if (Input.MouseUp)
            FinishPress(pointer);

        Hover.Begin(deltaTime);
        try
        {
            onUpdateCallback?.Invoke(this, deltaTime);
        }
        finally
        {
            TouchDelta = Vector3.Zero;
            Hover.End(isDragging: validDelta && !IsValidClick(pointer));
        }
    }

    private void StartPress(Vector2 position)
    {
        pressedUi = UiEvents.Under(position) != null;
        // A double click on a button that closes its window is not meant for the building behind it.
        (validClick, validDelta) = (pressedUi || !UiEvents.IsStray, !pressedUi);
        pressPosition = lastPosition = position;
        clickLength = 0;
    }

    private void Move(Vector2 position)
    {
        if (!validDelta)
            return;

        clickLength += Vector2.Distance(lastPosition, position);
        if (Input.MouseHeld && Camera.Main is { } camera)
            TouchDelta = new Vector3((lastPosition - position) * (camera.View.Height / Screen.Height), 0);
        lastPosition = position;
    }

    private void FinishPress(Vector2 position)
    {
        if (IsValidClick(position))
            SetClick(position, pressedUi ? EventTarget.UI : EventTarget.World);
        validClick = validDelta = false;
    }

    private bool IsValidClick(Vector2 position)
    {
        // On the world the whole way counts: a drag there and back is no click.
        var moved = pressedUi ? Vector2.Abs(position - pressPosition) : new Vector2(clickLength);
        float tolerance = pressedUi ? UiClickDistanceTolerance : WorldClickDistanceTolerance;
        return validClick && moved.X < tolerance * Screen.Width && moved.Y < tolerance * Screen.Height;
    }
}

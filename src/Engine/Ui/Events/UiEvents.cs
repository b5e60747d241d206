using System.Numerics;

namespace Engine;

/// <summary>
/// Tells widgets what the pointer does. It belongs to the topmost widget under it: by panel depth, then by widget depth,
/// inside the clip. Only widgets that are solid or have a script for it count.
/// </summary>
public static class UiEvents
{
    /// <summary>A click that comes sooner after another is the second half of a double click.</summary>
    public const float DoubleClickSeconds = 0.3f;

    /// <summary>In UI units; a finger is never quite still.</summary>
    private const float DragDistance = 5;

    /// <summary>No hand clicks again so soon after it let go.</summary>
    private const double BounceSeconds = 0.04;

    /// <summary>One brings what a click has changed to the screen, and the next hears what the player did before he saw it.</summary>
    private const int FramesUntilSeen = 2;

    private static readonly List<UiButton> Clicked = [];
    private static Vector2 pressPoint, releasePoint, lastPoint;
    private static bool pressing, isSeries;
    private static (SceneObject? Target, bool HasChanged, double Until, int SeenIn) firstClick;
    private static Component? dragged;
    private static double releasedAt;

    /// <summary>While off, the pointer is nowhere for the user interface.</summary>
    public static bool Enabled { get; set; } = true;

    public static SceneObject? Hovered { get; private set; }

    /// <summary>Where the button went down, until it goes up.</summary>
    public static SceneObject? Pressed { get; private set; }

    /// <summary>
    /// The last press was the second half of a double click, and came before the player could see what the first does, or met something
    /// that this had only just brought under the pointer. It is no click, but may begin a drag. The time for it begins when the player has
    /// seen what the first does, which takes a while on a slow computer.
    /// </summary>
    public static bool IsStray { get; private set; }

    /// <summary>How the pointer looks while it is over the open playfield.</summary>
    public static PointerShape WorldPointer { get; set; }

    internal static PointerShape Pointer => Dialogs.IsOpen ? PointerShape.Arrow
        : dragged is UiDragDropItem ? PointerShape.Move
        : Hovered == null ? WorldPointer
        : Hovered.Get<UiInput>() != null ? PointerShape.Text
        : Hovered.Get<UiButton>() is { Interactable: true } || Hovered.Get<UiToggle>() != null || Hovered.Get<UiPopupList>() != null
            || Hovered.Get<UiDragDropItem>() is { Enabled: true, Draggable: true }
            ? PointerShape.Hand
        : PointerShape.Arrow;

    /// <summary>The object that would get a click at this point of the screen; null over the open playfield.</summary>
    public static SceneObject? Under(Vector2 pixels)
    {
        if (!Enabled || UiRoot.Current is not { } root)
            return null;
        var point = root.ToWorld(pixels);
        var lifted = (dragged as UiDragDropItem)?.Object;
        var panels = root.Panels;
        for (int i = panels.Count - 1; i >= 0; i--)
        {
            if (panels[i].Under(point, lifted) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>Whether the pointer is within the widget, also if it catches no clicks or something lies above it.</summary>
    public static bool IsWithin(UiWidget widget) =>
        UiRoot.Current is { } root && widget.Panel is { } panel && panel.Shows(widget, root.ToWorld(Input.Pointer));

    /// <summary>What the last click was made on stays, but says something else now, as the next page does.</summary>
    public static void HasAnswered() => firstClick.HasChanged = true;

    /// <summary>What the last click was made on had gone, and is back for the same, as the buttons are for the next copy.</summary>
    public static void HasRepeated() => firstClick.HasChanged = false;

    /// <summary>A dialog has closed. The second half of a double click isn't meant for what lies behind it.</summary>
    internal static void HasClosedDialog(Vector2 pointer)
    {
        pressPoint = releasePoint = UiRoot.FromScreen(pointer);
        firstClick = (null, true, 0, Time.Frame + FramesUntilSeen);
    }

    internal static void Process(InputState input)
    {
        var point = UiRoot.FromScreen(input.Pointer);
        Forget();
        if (Time.Frame <= firstClick.SeenIn)
            firstClick.Until = Time.Now + DoubleClickSeconds;
        if (Dialogs.IsOpen)
        {
            Hover(null);
            if (pressing)
                Release(null);
            return;
        }
        var under = Under(input.Pointer);
        // A pointer that is held down means what it was pressed on: nothing else lights up, unless it could take what is carried.
        Hover(!pressing || under == Pressed || dragged is UiDragDropItem ? under : null);

        // A click may go down and up within one frame.
        if (input.MouseDown)
            Press(under, point);
        if (pressing)
            Move(point);
        if (input.MouseUp)
            Release(under);
        // Another window has heard of the release.
        else if (pressing && !input.MouseHeld)
            Release(null);
        if (input.Wheel != 0 && Above<IScroll>(under) is { } wheel)
            Call(wheel, input.Wheel, static (script, notches) => ((IScroll)script).OnScroll(notches));
        lastPoint = point;
    }

    internal static void Reset()
    {
        (Hovered, Pressed, dragged, pressing) = (null, null, null, false);
        (Enabled, WorldPointer) = (true, PointerShape.Arrow);
        (firstClick, IsStray, isSeries, releasedAt) = (default, false, false, -1);
        Clicked.Clear();
    }

    /// <summary>The button's handlers run when the frame has been drawn.</summary>
    internal static void Queue(UiButton button) => Clicked.Add(button);

    internal static void SendClicks()
    {
        for (int i = 0; i < Clicked.Count; i++)
            Call(Clicked[i], 0, static (button, _) => ((UiButton)button).Click());
        Clicked.Clear();
    }

    /// <summary>What has gone or was hidden no longer takes part.</summary>
    private static void Forget()
    {
        if (Hovered is { Active: false } or { Exists: false })
            Hovered = null;
        if (Pressed is { Active: false } or { Exists: false })
            Pressed = null;
        if (dragged is { Running: false } or { Exists: false })
            dragged = null;
        // If it comes again, as the window of the next level does, it says something else.
        firstClick.HasChanged |= firstClick.Target is { Active: false } or { Exists: false };
    }

    private static void Hover(SceneObject? under)
    {
        if (under == Hovered)
            return;
        var left = Hovered;
        Hovered = under;
        Send(left, false, static (script, over) => script.OnHover(over));
        Send(under, true, static (script, over) => script.OnHover(over));
    }

    private static void Press(SceneObject? under, Vector2 point)
    {
        bool isAgain = Time.Now < firstClick.Until && Vector2.Distance(point, pressPoint) <= DragDistance;
        // A worn button clicks again where it was let go, also after a drag, and sometimes twice. Whoever still clicks there when he can
        // see what the first click does means it: a slow computer must not lose every other one.
        isSeries = isAgain && (isSeries || (IsStray && Time.Frame > firstClick.SeenIn));
        bool isBounce = Time.Now - releasedAt < BounceSeconds;
        IsStray = ((isBounce || (!isSeries && Time.Frame <= firstClick.SeenIn)) && Vector2.Distance(point, releasePoint) <= DragDistance)
            || (isAgain && (firstClick.HasChanged || under != firstClick.Target));
        if (!IsStray)
            firstClick = (under, false, Time.Now + DoubleClickSeconds, 0);
        (Pressed, pressPoint, lastPoint, pressing) = (under, point, point, true);
        if (UiInput.Focused is { } input && input.Object != under)
            UiInput.Focused = null;
        Send(under, true, static (script, down) => script.OnPress(down));
        if (Above<IDrag>(under) is { } held)
            Call(held, 0, static (script, _) => ((IDrag)script).OnHold());
    }

    private static void Move(Vector2 point)
    {
        if (dragged == null && Pressed != null && Vector2.Distance(point, pressPoint) > DragDistance && Above<IDrag>(Pressed) is { } start)
        {
            dragged = start;
            if (start.Object != Pressed)
                Send(Pressed, false, static (script, down) => script.OnPress(down));
            Call(start, 0, static (script, _) => ((IDrag)script).OnDragStart());
            lastPoint = pressPoint;
        }
        if (dragged != null && point != lastPoint)
            Call(dragged, point - lastPoint, static (script, movement) => ((IDrag)script).OnDrag(movement));
    }

    private static void Release(SceneObject? under)
    {
        releasedAt = Time.Now;
        if (!IsStray)
            (firstClick.SeenIn, releasePoint) = (Time.Frame + FramesUntilSeen, UiRoot.FromScreen(Input.Pointer));
        var (pressed, drag) = (Pressed, dragged);
        (Pressed, dragged, pressing) = (null, null, false);
        if (drag == null || drag.Object == pressed)
            Send(pressed, false, static (script, down) => script.OnPress(down));
        if (drag != null)
        {
            Call(drag, under, static (script, target) => ((IDrag)script).OnDragEnd(target));
            if (under != drag.Object)
                Send(under, drag.Object, static (script, item) => script.OnDrop(item));
        }
        else if (pressed == under && !IsStray)
        {
            Send(pressed, 0, static (script, _) => script.OnClick());
        }
    }

    private static Component? Above<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            foreach (var component in at.Components)
            {
                if (component is T && component.Running)
                    return component;
            }
        }

        return null;
    }

    private static void Send<T>(SceneObject? target, T argument, Action<IPointer, T> call)
    {
        // Scripts may add and remove others meanwhile.
        for (int i = 0; target is { Active: true } && i < target.Components.Count; i++)
        {
            if (target.Components[i] is { Running: true } component and IPointer)
                Call(component, (argument, call), static (script, how) => how.call((IPointer)script, how.argument));
        }
    }

    private static void Call<T>(Component script, T argument, Action<Component, T> call)
    {
        try
        {
            call(script, argument);
        }
        catch (Exception failure) when (Scene.Failed != null)
        {
            Scene.Failed(script, failure);
        }
    }
}

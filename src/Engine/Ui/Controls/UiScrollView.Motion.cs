using System.Numerics;

namespace Engine;

public sealed partial class UiScrollView
{
    private const float SpringStrength = 8, WheelStrength = 16, Friction = 3.5f;

    private Vector2 speed, goal;
    private float strength;
    private bool dragging, springing;

    private Vector2 At => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);

    void IDrag.OnHold()
    {
        if (speed == Vector2.Zero)
            return;
        StopMomentum();
        if (Restrict)
            RestrictWithinBounds(instant: false);
    }

    void IDrag.OnDragStart()
    {
        StopMomentum();
        shape = -1;
        dragging = true;
    }

    void IDrag.OnDrag(Vector2 movement)
    {
        Measure();
        var (clip, over) = (Panel.ClipBox, Restrict ? Vector2.Abs(WayBack(Vector2.Zero)) : Vector2.Zero);
        // Beyond its end the content follows ever less.
        movement *= new Vector2(1 / (1 + 8 * over.X / Math.Max(1, clip.Width)), 1 / (1 + 8 * over.Y / Math.Max(1, clip.Height)));
        Move(movement);
        if (Time.Delta > 0)
            speed = Vector2.Lerp(speed, movement * Axes / Time.Delta, 0.5f);
        UpdateBars(recalculate: false);
    }

    void IDrag.OnDragEnd(SceneObject? target) => dragging = false;

    void IScroll.OnScroll(float notches)
    {
        Measure();
        var way = (springing ? goal - At : Vector2.Zero)
            + new Vector2(Movement == ScrollMovement.Horizontal ? notches : 0, -notches) * WheelStep * Axes;
        Spring(Restrict ? way + WayBack(way) : way, WheelStrength);
    }

    protected override void OnStart()
    {
        if (VerticalBar != null)
            VerticalBar.View = this;
        if (HorizontalBar != null)
            HorizontalBar.View = this;
        if (!springing)
            ResetPosition();
    }

    protected override void OnLateUpdate()
    {
        if (dragging)
        {
            // A finger that rests before it lets go throws nothing.
            speed *= MathF.Exp(-12 * Time.Delta);
            return;
        }
        if (springing)
        {
            var left = goal - At;
            springing = left.Length() > 0.1f;
            Move(springing ? left * (1 - MathF.Exp(-strength * Time.Delta)) : left);
        }
        else if (speed != Vector2.Zero)
        {
            Move(speed * Time.Delta);
            speed *= MathF.Exp(-Friction * Time.Delta);
            if (speed.Length() < 2)
                speed = Vector2.Zero;
            if (Restrict)
                CatchMomentum();
        }
        else
        {
            if (Restrict && shape != UiPanel.Shape)
                RestrictWithinBounds(instant: false);
            return;
        }
        UpdateBars(recalculate: false);
    }

    protected override void OnDisable() => (dragging, speed, springing) = (false, Vector2.Zero, false);

    private void CatchMomentum()
    {
        Measure();
        if (WayBack(Vector2.Zero) is var back && back == Vector2.Zero)
            return;
        speed *= MathF.Exp(-20 * Time.Delta);
        if (speed.Length() < 60)
            Spring(back, SpringStrength);
    }

    private void Spring(Vector2 way, float strength)
    {
        speed = Vector2.Zero;
        (goal, this.strength, springing) = (At + way * Axes, strength, true);
    }
}

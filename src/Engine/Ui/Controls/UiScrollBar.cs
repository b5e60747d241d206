using System.Numerics;

namespace Engine;

/// <summary>
/// Shows which part of a list is visible, and moves it. It begins at its upper end; for a list that moves to the sides, turn it by 90
/// degrees.
/// </summary>
public sealed class UiScrollBar : Component, IPointer, IDrag
{
    private const float ShortestThumb = 24;

    /// <summary>Lies below the bar in the tree.</summary>
    public UiSprite? Thumb;

    /// <summary>So far the object above, the whole list, moves to the right while it needs no bar.</summary>
    public float ShiftWithout;

    private float value, share = 1;
    private bool isShifted;

    internal UiScrollView? View { get; set; }

    private Rect Box => Object.Get<UiWidget>()?.Box ?? default;

    private float Length => Math.Clamp(Box.Height * share, Math.Min(ShortestThumb, Box.Height), Box.Height);

    void IPointer.OnPress(bool down)
    {
        // A press beside the thumb brings it there.
        if (down && Thumb is { } thumb && !thumb.Box.Contains(UiRoot.PointerIn(thumb.Transform)))
            Move(thumb.Transform.LocalPosition.Y - UiRoot.PointerIn(Transform).Y);
    }

    void IDrag.OnDrag(Vector2 movement)
    {
        var up = Vector2.Normalize(new Vector2(Transform.World.M21, Transform.World.M22));
        Move(-Vector2.Dot(movement, up));
    }

    /// <param name="value">0 at the list's beginning, 1 at its end.</param>
    /// <param name="share">How much of the list is visible, 0 to 1.</param>
    internal void Show(float value, float share)
    {
        (this.value, this.share) = (value, share);
        if (Thumb is not { } thumb)
            return;
        // A list that is seen whole needs neither thumb nor track.
        thumb.Enabled = share < 1;
        Object.Get<UiWidget>()?.Enabled = share < 1;
        if (isShifted != share >= 1)
        {
            isShifted = !isShifted;
            Transform.Parent?.LocalPosition += new Vector3(isShifted ? ShiftWithout : -ShiftWithout, 0, 0);
        }

        thumb.Pivot = Pivot.Center;
        thumb.Height = Length;
        thumb.Transform.LocalPosition = new Vector3(Box.Center + new Vector2(0, (0.5f - value) * (Box.Height - Length)), 0);
    }

    private void Move(float down)
    {
        if (Box.Height > Length)
            View?.Show(Math.Clamp(value + down / (Box.Height - Length), 0, 1), this);
    }
}

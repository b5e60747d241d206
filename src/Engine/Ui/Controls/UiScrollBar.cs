using System.Numerics;

namespace Engine;

/// <summary>Shows which part of a list is visible, and moves it. The thumb lies below it in the tree.</summary>
public sealed class UiScrollBar : Component, IPointer, IDrag
{
    public UiSprite? Thumb;

    public bool Horizontal;

    private float value, share = 1;

    internal UiScrollView? View { get; set; }

    void IPointer.OnPress(bool down)
    {
        // A press beside the thumb brings it there.
        if (down && Thumb != null && !Thumb.Box.Contains(UiRoot.PointerIn(Thumb.Transform)))
            Move(Along(UiRoot.PointerIn(Transform)) - Along(new(Thumb.Transform.LocalPosition.X, Thumb.Transform.LocalPosition.Y)));
    }

    void IDrag.OnDrag(Vector2 movement) => Move(Along(movement));

    /// <param name="value">0 at the list's beginning, 1 at its end.</param>
    /// <param name="share">How much of the list is visible, 0 to 1.</param>
    internal void Show(float value, float share)
    {
        (this.value, this.share) = (value, share);
        if (Thumb == null || Object.Get<UiWidget>() is not { Box: var box })
            return;
        Thumb.Enabled = share < 1;
        float length = Length(box), room = Room(box) - length, at = (value - 0.5f) * room;
        if (Horizontal)
            Thumb.Width = length;
        else
            Thumb.Height = length;
        Thumb.Pivot = Pivot.Center;
        Thumb.Transform.LocalPosition = new Vector3(box.Center + (Horizontal ? new Vector2(at, 0) : new Vector2(0, -at)), 0);
    }

    private float Room(Rect box) => Horizontal ? box.Width : box.Height;

    private float Length(Rect box) => Math.Clamp(Room(box) * share, Math.Min(24, Room(box)), Room(box));

    private float Along(Vector2 way) => Horizontal ? way.X : -way.Y;

    private void Move(float by)
    {
        if (Object.Get<UiWidget>() is { Box: var box } && Room(box) > Length(box))
            View?.Show(Math.Clamp(value + by / (Room(box) - Length(box)), 0, 1), Horizontal);
    }
}

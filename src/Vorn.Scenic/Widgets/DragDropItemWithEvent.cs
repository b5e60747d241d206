using System.Numerics;

namespace Vorn.Scenic;

/// <summary>Tells where the player drags it, and can go back to where it was.</summary>
public sealed class DragDropItemWithEvent : UiDragDropItem
{
    public event Action<DragDropItemWithEvent>? Started;

    /// <summary>Gets the movement in UI units.</summary>
    public event Action<DragDropItemWithEvent, Vector2>? Moved;

    /// <summary>Gets what lies under the pointer, if anything.</summary>
    public event Action<DragDropItemWithEvent, SceneObject?>? Released;

    /// <summary>In the world.</summary>
    public Vector3 DragStartPosition { get; private set; }

    public void ResetPosition(bool withAnimation, float animationTime)
    {
        if (withAnimation)
            TweenPosition.Begin(Object, animationTime, Transform.Parent?.ToLocal(DragStartPosition) ?? DragStartPosition);
        else
            Transform.Position = DragStartPosition;
    }

    protected override void DragStart()
    {
        base.DragStart();
        // Caught on its way back, it still belongs where it was going.
        if (Object.Get<TweenPosition>() is { Enabled: true } wayBack)
            wayBack.Enabled = false;
        else
            DragStartPosition = Transform.Position;
        Started?.Invoke(this);
    }

    protected override void DragMove(Vector2 movement)
    {
        base.DragMove(movement);
        Moved?.Invoke(this, movement);
    }

    protected override void DragRelease(SceneObject? target)
    {
        base.DragRelease(target);
        Released?.Invoke(this, target);
    }
}

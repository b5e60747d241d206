using System.Numerics;

namespace Engine;

/// <summary>Follows the pointer while it is dragged. What lies under the pointer then gets it by <see cref="IPointer.OnDrop"/>.</summary>
public class UiDragDropItem : SceneScript, IDrag
{
    public bool Draggable = true;

    private bool moving;

    void IDrag.OnDragStart()
    {
        moving = Draggable;
        if (moving)
            DragStart();
    }

    void IDrag.OnDrag(Vector2 movement)
    {
        if (moving)
            DragMove(movement);
    }

    void IDrag.OnDragEnd(SceneObject? target)
    {
        if (moving)
            DragRelease(target);
        moving = false;
    }

    protected virtual void DragStart()
    {
    }

    /// <param name="movement">In UI units, whatever the window's size.</param>
    protected virtual void DragMove(Vector2 movement) => Transform.LocalPosition += new Vector3(movement, 0);

    /// <param name="target">The object under the pointer, the item itself and all below it left out.</param>
    protected virtual void DragRelease(SceneObject? target)
    {
    }
}

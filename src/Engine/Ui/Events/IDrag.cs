using System.Numerics;

namespace Engine;

/// <summary>
/// Can be dragged. A drag that begins on a widget without it goes to the nearest one above, so a list moves wherever it is touched.
/// </summary>
public interface IDrag
{
    /// <summary>The pointer goes down here; whether it drags is not known yet.</summary>
    void OnHold()
    {
    }

    void OnDragStart()
    {
    }

    /// <param name="movement">In UI units since the last frame.</param>
    void OnDrag(Vector2 movement);

    /// <param name="target">What lies under the pointer, if anything.</param>
    void OnDragEnd(SceneObject? target)
    {
    }
}

using System.Numerics;

namespace Engine;

/// <summary>Lets a cell catch the pointer and moves the list with it. Buttons on the cell need none of their own.</summary>
public sealed class UiDragScroll : Component, IDrag
{
    /// <summary>Without one the nearest above.</summary>
    public UiScrollView? View;

    /// <summary>The cell is switched off only because nobody sees it: it keeps its place in the list.</summary>
    public bool OutOfSight { get; set; }

    private IDrag? Receiver => View ??= Object.GetAbove<UiScrollView>();

    void IDrag.OnHold() => Receiver?.OnHold();

    void IDrag.OnDragStart() => Receiver?.OnDragStart();

    void IDrag.OnDrag(Vector2 movement) => Receiver?.OnDrag(movement);

    void IDrag.OnDragEnd(SceneObject? target) => Receiver?.OnDragEnd(target);
}

using System.Numerics;
using System.Runtime.InteropServices;

namespace Vorn.Scenic;

/// <summary>
/// Shapes the pointer over the world. A listener that takes taps also looks at <see cref="Hits"/> and calls <see cref="OfferTap"/>
/// if it would take one there. The question travels with the input, so it never reaches what a window keeps from being tapped.
/// </summary>
public sealed class ScenicWorldHover
{
    // Things come and go under a pointer that rests.
    private const float SecondsBetweenLooks = 0.15f;

    private readonly List<ScenicRaycastHit> hits = [];
    private Vector2 lastPointer;
    private float sinceLook;
    private bool isOffered, isMoveOffered;

    /// <summary>In this frame the listeners are asked; between such frames the pointer keeps its shape.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>What lies under the pointer, the nearest first; empty unless <see cref="IsAsking"/>.</summary>
    public ReadOnlySpan<ScenicRaycastHit> Hits => CollectionsMarshal.AsSpan(hits);

    /// <summary>A tap at the pointer would do something.</summary>
    public void OfferTap() => isOffered = true;

    /// <summary>What lies under the pointer can be dragged. Holds for this frame only.</summary>
    public void OfferMove() => isMoveOffered = true;

    internal void Begin(float deltaTime)
    {
        sinceLook += deltaTime;
        IsAsking = Input.Pointer != lastPointer || sinceLook >= SecondsBetweenLooks;
        if (!IsAsking)
            return;

        (lastPointer, sinceLook, isOffered) = (Input.Pointer, 0, false);
        if (UiEvents.Hovered == null && Camera.Main is { } camera)
            ScenicCollision.RaycastAll(camera.ScreenToRay(new Vector3(lastPointer, 0)), camera.Mask, hits);
    }

    internal void End(bool isDragging)
    {
        hits.Clear();
        IsAsking = false;
        UiEvents.WorldPointer = isDragging || isMoveOffered ? PointerShape.Move : isOffered ? PointerShape.Hand : PointerShape.Arrow;
        isMoveOffered = false;
    }
}

/*
 * Tells taps on buildings from drags and clicks on the UI, and answers them. OnUpdate remembers
 * where a press began and, on release, casts a ray from the pointer to find the building for Tap.
 * Tap keeps the last building, so the same one pays first and opens the market next.
 */
using System.Numerics;
using Engine;
using Vorn.Scenic;

namespace Tormelin.Scenes;

/// <summary>What a building does when the player taps it: it gives way and throws coins. Tapped again, it opens the market.</summary>
internal sealed class Visitor : SceneScript
{
    // In UI units; a hand is never quite still.
    private const float TapDistance = 5;

    private readonly Curve spring = Curve.Parse("0 0 0 1, 1 1 -8 0");
    private Purse purse = null!;
    private SceneObject screen = null!;
    private Transform? tapped;
    private Vector2 pressed, pointer;
    private bool pressing;

    public static void Welcome(SceneObject island, Purse purse, SceneObject screen)
    {
        var visitor = island.Add<Visitor>();
        (visitor.purse, visitor.screen) = (purse, screen);
    }

    protected override void OnUpdate()
    {
        if (Input.MouseDown)
            (pressing, pressed) = (UiEvents.Hovered == null, Input.Pointer);
        // At 2 pixels per unit the pointer may stray by less than 10 pixels; beyond that it was a
        // drag.
        if (Input.MouseUp && pressing && Vector2.Distance(pressed, Input.Pointer) < TapDistance * UiRoot.PixelsPerUnit
            && UnderPointer() is { } building)
            Tap(building);
        // Has to follow the release check, which still needs to know of the press.
        pressing &= Input.MouseHeld;
        // Spares the ray for the pointer's shape while the pointer rests.
        if (pointer == Input.Pointer)
            return;
        pointer = Input.Pointer;
        UiEvents.WorldPointer = pressing ? PointerShape.Move : UnderPointer() != null ? PointerShape.Hand : PointerShape.Arrow;
    }

    private static Transform? UnderPointer() =>
        ScenicCollision.Raycast(Camera.Main!.ScreenToRay(new Vector3(Input.Pointer, 0)), out var hit, ~0) ? hit.Transform : null;

    private void Tap(Transform building)
    {
        var squash = TweenScale.Begin(building.Object, 0.3f, Vector3.One);
        (squash.From, squash.Curve) = (new Vector3(1.05f, 0.9f, 1), spring);
        if (building == tapped)
        {
            // Forgotten again, so a third tap pays like the first.
            tapped = null;
            Market.Open(purse);
            return;
        }
        tapped = building;
        var roof = building.Object.Get<Renderer>()!.Bounds;
        var from = Camera.Main!.WorldToScreen(roof.Center);
        Coin.Throw(screen, UiRoot.FromScreen(new Vector2(from.X, from.Y)), [5, 12, 8, 20], purse);
        AudioPlayer.Current?.Play("harvest_softcurrency");
    }
}

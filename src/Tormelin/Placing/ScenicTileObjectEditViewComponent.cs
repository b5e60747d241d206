using System.Numerics;
using static Vorn.Scenic.ViewEventAction;

namespace Tormelin;

/// <summary>The lifted thing with its buttons. A drag that begins on it moves it, any other the view; a click calls it over.</summary>
public sealed class ScenicTileObjectEditViewComponent(
    ScenicTileObjectEditMediator parentMediator, ScenicWindowElement layer, IScenicScene highlightScene)
    : ScenicUIViewComponentBase(parentMediator.Facade)
{
    // The share of the screen in which a drag scrolls, and the units of the land that pass in a second.
    private const float Edge = 0.1f, ScrollSpeed = 10;
    private const int CallReach = 3;

    // In units of the windows: from the thing's top to the middle of the buttons, and from there to the screen's edges.
    private static readonly Vector2 Above = new(0, 30), Margin = new(72, 22);
    private const float HintRoom = 40;

    // From here on the buttons seem to belong to the thing's neighbour.
    private const float Astray = 20;

    // So long after a lift a click is the second half of a double click, or aims at buttons that glide away with the view.
    private const double SettleSeconds = 0.3;

    // The next copy stands there as if the click had done nothing. Whoever clicks again is to see first that it costs as much once more.
    private const double AskSeconds = 1.5;

    private readonly EditGrid grid = new();
    private SceneObject bubble = null!, moveHint = null!, againHint = null!, blockedHint = null!, fullHint = null!, fixedHint = null!;
    private UiButton tick = null!;
    private LiftedObject? lifted;
    private ViewEventAction[] editOptions = [];

    // From the pointer to the middle of the thing's tile, while it is dragged.
    private Vector2? grip;
    private Vector2 pressPosition;
    private Vector3 viewPosition;
    private ViewPlayfieldTile? aim;
    private double settledAt;

    // A new thing is offered on a taken place only if the land has no free one.
    private bool hasNoRoom;

    private bool isRepeated;
    private double askedUntil;

    public TileObjectItem? Item { get; private set; }

    private PlayfieldItem ActivePlayfield => parentMediator.Model.RequireProxy<PlayfieldProxy>().ActivePlayfield!;

    private ScenicCamera MainCamera => Facade.CameraManager.MainCamera;

    private bool IsMoveable => Array.IndexOf(editOptions, Rotate) >= 0;

    private bool IsSettled => Time.Now >= settledAt;

    private static Vector2 MostOfScreen => (UiRoot.Visible / 2) - Margin;

    public void EnableGrid(bool enable) =>
        grid.ShowZones(enable ? PlayfieldZoneDefinition.GetOwningZonesDefinitions(Facade.ItemManager) : []);

    public void SetItem(TileObjectItem item, ViewEventAction[] options, OfferItem? repeated)
    {
        CleanupItem();
        if (FindRepresentation(item) is not { } representation)
            return;
        (Item, editOptions, isRepeated, settledAt) = (item, options, repeated != null, Time.Now + SettleSeconds);
        hasNoRoom = !ActivePlayfield.PersistentStock.Contains(item) && !item.CheckIsTileObjectPlaceable(ActivePlayfield);
        askedUntil = repeated != null && IsDear(repeated, item.Definition) ? Time.Now + AskSeconds : 0;
        lifted = new LiftedObject(representation, highlightScene);
        MoveTo(new(item.PositionTileX, 0, item.PositionTileZ));
        layer.SetMode(true);
        SetActive(true);
        // Whoever paves goes on clicking. Until it has settled, a double click places no second copy.
        if (isRepeated)
            UiEvents.HasRepeated();
        // Turning mirrors the picture only: a long thing would lie across its neighbours, a path join the wrong sides.
        bool turns = item is not StreetItem && item.Definition.DimensionTileWidth == item.Definition.DimensionTileDepth;
        foreach (var button in bubble.GetAllBelow<ButtonCustomEvent>(inactive: true))
            ScenicUIHelper.SetActive(button.Object, options.Contains(button.OnClickEvent) && (turns || button.OnClickEvent != Rotate));
        ShowWhole();
    }

    public void CleanupItem()
    {
        SetActive(false);
        layer.SetMode(false);
        grid.HideFootprint();
        // What is on the land goes back to where the rules have it, however the edit has ended.
        lifted?.Drop(Item != null && ActivePlayfield.PersistentStock.Contains(Item) ? Item : null);
        (Item, lifted, grip) = (null, null, null);
    }

    protected override void OnLoadComplete()
    {
        base.OnLoadComplete();
        Window.Content.Load(Facade);
        var parts = Window.Container!.Object.GetAllBelow<UiWidget>(inactive: true).Select(widget => widget.Object).ToList();
        (bubble, tick) = (Find("pill").Parent!, Find("apply").Get<UiButton>()!);
        (moveHint, againHint, blockedHint) = (Find("hint_move"), Find("hint_again"), Find("hint_blocked"));
        (fullHint, fixedHint) = (Find("hint_full"), Find("hint_fixed"));
        SetActive(false);
        parentMediator.OnViewComponentReady(this);

        SceneObject Find(string name) => parts.First(part => part.Name == name);
    }

    protected override void HandleEventCallback(object sender, ViewEventArguments arguments)
    {
        if (IsSettled)
            Act(arguments.Event);
    }

    private void Act(ViewEventAction action)
    {
        if (Item is not { } item || lifted == null)
            return;
        var tile = lifted.Tile;
        switch (action)
        {
            case Apply when item.CheckIsTileObjectPlaceable(ActivePlayfield, tile.X, tile.Z):
                parentMediator.OnConfirm(tile.X, tile.Z, lifted.Rotation);
                break;
            case Apply:
                Facade.AudioManager.Play("ui_error");
                break;
            case Cancel:
                parentMediator.OnCancel();
                break;
            case Rotate:
                lifted.Rotation = (byte)(1 - lifted.Rotation);
                // A double click would turn it back.
                UiEvents.HasAnswered();
                break;
            case Destruct:
                parentMediator.OnDestruct();
                break;
            case Inventory:
                parentMediator.OnInventory();
                break;
        }
    }

    protected override bool HandleBackEvent()
    {
        Act(Cancel);
        return true;
    }

    protected override void HandleInputEvent(ScenicWindowElement sender, InputEventArgs eventArgs)
    {
        base.HandleInputEvent(sender, eventArgs);
        if (lifted is { IsValid: false })
            LiftAgain(Item!, lifted);
        if (lifted == null)
            return;
        if (IsMoveable)
            Drag(lifted, eventArgs);
        UpdateUI();
    }

    /// <summary>Nobody lays a row of it, as of paths and fences: it is larger than a tile, or asks for gems or the like.</summary>
    private static bool IsDear(OfferItem offer, TileObjectDefinition definition) =>
        definition is not { DimensionTileWidth: 1, DimensionTileDepth: 1 }
        || offer.Invoices.All(line => line.FeeDefinition.Id != KnownIds.SoftCurrency);

    private IDisplayObject? FindRepresentation(TileObjectItem item) => Facade.RepresentationManager.ContainsItemRepresentation(item)
        ? Facade.RepresentationManager.GetItemRepresentation(item)
        : null;

    /// <summary>A crop that ripens in the player's hand gets a new picture; a thing that is gone ends the edit.</summary>
    private void LiftAgain(TileObjectItem item, LiftedObject old)
    {
        if (FindRepresentation(item) is { } representation)
        {
            lifted = new LiftedObject(representation, highlightScene) { Rotation = old.Rotation };
            MoveTo(old.Tile);
            return;
        }

        CleanupItem();
        Facade.SendNotification(new ScenicTileObjectEditItemFinishedNotification { Item = item });
    }

    private void Drag(LiftedObject thing, InputEventArgs args)
    {
        var (input, tile, definition) = (args.InputHandler, thing.Tile, Item!.Definition);
        var pointer = MainCamera.ScreenToWorldPoint(new Vector3(Input.Pointer, 0)).AsVector2();
        int width = (int)definition.DimensionTileWidth, depth = (int)definition.DimensionTileDepth;
        var pointed = TileShapes.TileAt(pointer);
        bool isOver = thing.Covers(pointer) || Covers(tile, pointed);
        if (Input.MouseDown)
        {
            (pressPosition, viewPosition, aim) = (Input.Pointer, MainCamera.Position, null);
            grip = isOver && UiEvents.Under(Input.Pointer) == null ? Playfield.Middle(tile.X, tile.Z).AsVector2() - pointer : null;
        }

        // A window in front may have got the release. Two fingers zoom, although the first one counts as the mouse.
        if ((!Input.MouseHeld && !Input.MouseUp) || Input.Touches.Count > 1)
            grip = null;
        if (grip is { } offset)
        {
            // The view stays while the thing is dragged. If it glides there still, it doesn't take the thing along.
            input.TouchDelta = Vector3.Zero;
            if (!IsSettled)
                grip = offset -= (MainCamera.Position - viewPosition).AsVector2();
            viewPosition = MainCamera.Position;
            Slide(TileShapes.TileAt(pointer + offset));
            if (Input.Pointer != pressPosition)
                ScrollAtEdges(args.DeltaTime);
        }

        if (input.Clicked == ScenicInputHandler.EventTarget.World && IsSettled && thing.Tile == tile && !Covers(tile, pointed))
            CallTo(pointed.X + ((width - 1) / 2), pointed.Z - ((depth - 1) / 2));
        if (grip != null && Input.MouseUp && Input.Pointer != pressPosition)
            ShowWhole();
        if (!Input.MouseHeld)
            grip = null;
        if (isOver || grip != null)
            input.Hover.OfferMove();
    }

    private bool Covers(ViewPlayfieldTile tile, ViewPlayfieldTile other) =>
        Item!.Definition.GetFootprint(tile.X, tile.Z).Contains(other.X, other.Z);

    /// <summary>
    /// Between hedges and trees few clicks hit a free place exactly, so the nearest within some tiles is taken. Without one that is
    /// nearer than where it stands the thing comes all the same, and shows what is in its way.
    /// </summary>
    private void CallTo(int x, int z)
    {
        var (steps, old) = (Enumerable.Range(-CallReach, (2 * CallReach) + 1), lifted!.Tile);
        var inside = (from dx in steps
                      from dz in steps
                      orderby (dx * dx) + (dz * dz)
                      select new ViewPlayfieldTile(x + dx, 0, z + dz))
            .Where(tile => Item!.IsCompletelyInsideOwningPlayfieldZones(ActivePlayfield, tile.X, tile.Z));
        var free = inside.TakeWhile(tile => tile != old).Where(tile => Item!.CheckIsTileObjectPlaceable(ActivePlayfield, tile.X, tile.Z));
        MoveTo(free.Concat(inside).FirstOrDefault(old));
        // A double click would call it on, from the free place onto the taken tile.
        UiEvents.HasAnswered();
        ShowWhole();
    }

    /// <summary>
    /// The buttons stay on the screen: they would cover a thing near its upper edge, and miss one at the others. The hint hides what lies
    /// behind it.
    /// </summary>
    private void ShowWhole()
    {
        UpdateUI();
        var missed = PlaceAboveThing() - PlaceOfButtons();
        var middle = MainCamera.WorldToScreenPoint(Playfield.Middle(lifted!.Tile.X, lifted.Tile.Z));
        if (missed.Y == 0 && Math.Abs(missed.X) < Astray && middle.Y > HintRoom * UiRoot.PixelsPerUnit)
            return;
        settledAt = Time.Now + SettleSeconds;
        parentMediator.GlideTo(Item!, (float)SettleSeconds);
    }

    /// <summary>At the border of the land it goes on along the axis that still fits.</summary>
    private void Slide(ViewPlayfieldTile wanted)
    {
        if (wanted == aim)
            return;
        aim = wanted;
        var old = lifted!.Tile;
        _ = wanted == old || TryMoveTo(wanted.X, wanted.Z) || (wanted.Z != old.Z && TryMoveTo(old.X, wanted.Z))
            || (wanted.X != old.X && TryMoveTo(wanted.X, old.Z));
    }

    private bool TryMoveTo(int x, int z)
    {
        bool fits = Item!.IsCompletelyInsideOwningPlayfieldZones(ActivePlayfield, x, z);
        if (fits)
            MoveTo(new(x, 0, z));
        return fits;
    }

    private void MoveTo(ViewPlayfieldTile tile)
    {
        lifted!.Tile = tile;
        var others = Item!.GetIntersectingTileObjects(ActivePlayfield.PersistentStock.OfType<TileObjectItem>(), tile.X, tile.Z);
        grid.ShowFootprint(Item.Definition.GetFootprint(tile.X, tile.Z), others);
        lifted.SetBlocked(IsMoveable && others.Length > 0);
        moveHint.SetActive(IsMoveable && others.Length == 0 && !isRepeated);
        againHint.SetActive(IsMoveable && others.Length == 0 && isRepeated);
        blockedHint.SetActive(IsMoveable && others.Length > 0 && !hasNoRoom);
        fullHint.SetActive(IsMoveable && others.Length > 0 && hasNoRoom);
        fixedHint.SetActive(!IsMoveable);
    }

    private void ScrollAtEdges(float deltaTime)
    {
        var share = Input.Pointer / Screen.Size;
        MainCamera.Position += new Vector3(Way(share.X), Way(share.Y), 0) * ScrollSpeed * deltaTime;

        static int Way(float share) => share < Edge ? -1 : share > 1 - Edge ? 1 : 0;
    }

    private Vector2 PlaceAboveThing() => UiRoot.FromScreen(MainCamera.WorldToScreenPoint(lifted!.Top).AsVector2()) + Above;

    private Vector2 PlaceOfButtons() => Vector2.Clamp(PlaceAboveThing(), new Vector2(0, HintRoom) - MostOfScreen, MostOfScreen);

    private void UpdateUI()
    {
        bubble.Transform.LocalPosition = new Vector3(PlaceOfButtons(), 0);
        tick.Interactable = Time.Now >= askedUntil;
    }
}

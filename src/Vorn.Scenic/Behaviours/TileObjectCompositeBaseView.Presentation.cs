/*
 * Builds the nodes that switch parts of a tile object on and off, change its picture, and play the
 * effects of construction and selection. Most loops answer both a change of state and a freshly
 * loaded representation, because parts can only be switched once the display object is there.
 * Parts are switched directly on DisplayObject, while a new picture is requested with a
 * notification through View. Selectors run from the special state to an unconditional fallback,
 * which undoes what an earlier state had switched on.
 */
using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: which parts and which picture of the tile object are seen.</remarks>
public partial class TileObjectCompositeBaseView
{
    /// <summary>
    /// The first is the name of a layer, which Layers.Number turns into its number; the second is
    /// appended to the asset of the definition.
    /// </summary>
    private const string MovingParts = "TileObjectSprite", InterstageSuffix = "_interstage01";

    /// <summary>
    /// One curve serves the construct effect of all tile objects.
    /// </summary>
    private static readonly Curve ConstructCurve = Rebound(-15);

    /// <summary>What moves while it works.</summary>
    protected Node SpritesDecoratorContinue() => ChangedOrLoaded(withSound => new PrioritySelector(
        IsProducingDecorator(EnableLayerObjectsAction(MovingParts, true)),
        IsCurrentViewStateDecorator(Constructing, new Sequence(
            HasConstructAssetChoice(EnableLayerObjectsAction(MovingParts, true), EnableLayerObjectsAction(MovingParts, false)),
            ConstructSound(withSound))),
        EnableLayerObjectsAction(MovingParts, false)));

    /// <summary>
    /// Both branches are needed: parts stay as they were last set, so the second one hides them
    /// again in every state other than Constructing. There is no sound here, hence the ignored
    /// argument.
    /// </summary>
    protected Node ConstructingSpritesDecoratorContinue() => ChangedOrLoaded(_ => new PrioritySelector(
        IsCurrentViewStateDecorator(Constructing, EnableTaggedSpritesAction("show-constructing", true)),
        EnableTaggedSpritesAction("show-constructing", false)));

    /// <summary>All parts of something that produces.</summary>
    protected Node ProduceSpritesDecoratorContinue() => ChangedOrLoaded(withSound => new PrioritySelector(
        IsProducingDecorator(SpriteSet(moving: true, idle: false, constructing: false, production: false)),
        IsCurrentViewStateDecorator(Constructing, new Sequence(
            HasConstructAssetChoice(
                SpriteSet(moving: true, idle: false, constructing: true, production: false),
                SpriteSet(moving: false, idle: true, constructing: true, production: true)),
            ConstructSound(withSound))),
        SpriteSet(moving: false, idle: true, constructing: false, production: true)));

    /// <summary>While it is built it may look different.</summary>
    protected Node AssetDecoratorContinue() => new DecoratorContinue(new PrioritySelector(
        IsRepresentationLoadedEventDecorator(IdleSprites()),
        ViewStateChanged(new Sequence(
            IdleSprites(),
            new PrioritySelector(
                IsCurrentViewStateDecorator(Constructing, UseConstructAssetAction()),
                IsCurrentViewStateDecorator(Destructed, EmptyAction()),
                IsPreviousViewStateDecorator(Constructing, UseStandardAssetAction()),
                IsPreviousViewStateDecorator(Undefined, UseStandardAssetAction()))))));

    /// <summary>What grows looks different until it can be harvested.</summary>
    protected Node AssetInterstageDecoratorContinue() => new DecoratorContinue(new PrioritySelector(
        IsRepresentationLoadedEventDecorator(new PrioritySelector(
            IsCurrentViewStateDecorator(Idle, EnableTaggedSpritesAction("idle", true)),
            EnableTaggedSpritesAction("idle", false))),
        ViewStateChanged(new Sequence(
            new DecoratorContinue(new PrioritySelector(
                IsCurrentViewStateDecorator(WaitForHarvestHalf, UseStandardAssetAction()),
                IsCurrentViewStateDecorator(WaitForHarvestFull, UseStandardAssetAction()),
                IsCurrentViewStateDecorator(Producing, UseInterstageAssetAction()),
                IsCurrentViewStateDecorator(Constructing, UseConstructAssetAction()),
                IsCurrentViewStateDecorator(Destructed, EmptyAction()),
                IsPreviousViewStateDecorator(Constructing, UseInterstageAssetAction()),
                IsPreviousViewStateDecorator(Undefined, UseInterstageAssetAction()))),
            IdleSprites()))));

    /// <summary>A building site arrives with a bounce and a puff of smoke.</summary>
    protected Node ConstructEffectDecoratorContinue() => new DecoratorContinue(IsRepresentationLoadedEventDecorator(
        IsCurrentViewStateDecorator(Constructing, ForBuildings(new Sequence(
            StartConstructEffectAction(),
            OneShotIngameIconAction("Particles/smoke_burst01", new(0, 1, 0), IngameIconAlignment.CenteredBottomFront))))));

    /// <summary>
    /// Tests the state that was left, not the one entered. ForBuildings limits it to 2 to 10 tiles
    /// each way, so a flower bed of 1 by 1 finishes without particles or sound.
    /// </summary>
    protected Node ConstructedEffectDecoratorContinue() => new DecoratorContinue(ViewStateChanged(
        IsPreviousViewStateDecorator(Constructing, ForBuildings(new Sequence(
            OneShotIngameIconAction("Particles/upgrade01", default, IngameIconAlignment.CenteredBottomFront),
            AudioPlayGroupAction("tileobject_construct_ready", this))))));

    /// <summary>It gives way under the finger at once, also where no window opens.</summary>
    protected Node SelectedEffectDecoratorContinue() =>
        new DecoratorContinue(IsEventOfTypeDecorator(TileObjectBehaviourTreeEventType.Selected, StartSelectEffectAction()));

    /// <summary>
    /// Looks the parts up on each run, since the display object can change between runs. While
    /// there is none, the loop below has nothing to do, and the setting is not remembered for
    /// later; the loops therefore set it again when a representation has loaded.
    /// </summary>
    protected Node EnableTaggedSpritesAction(string? tag, bool enable) => new TreeAction(_ =>
    {
        foreach (var part in GetTaggedSprites(tag))
            part.Object.SetActive(enable);
    });

    /// <summary>The tile object is shown, and has parts of this group.</summary>
    protected Node HasTaggedSpritesAction(string tag, Node child) => new Decorator(_ => GetTaggedSprites(tag).Any(), child);

    /// <summary>
    /// Hands on null in place of a tag. Like the tagged version it does nothing before the display
    /// object is there.
    /// </summary>
    protected Node EnableAllSpritesAction(bool enable) => EnableTaggedSpritesAction(null, enable);

    /// <param name="layer">The name of a group of the scene's objects.</param>
    protected Node EnableLayerObjectsAction(string layer, bool enable) =>
        new TreeAction(_ => DisplayObject?.Transform.Object.SetLayerActiveRecursively(Layers.Number(layer), enable));

    /// <summary>
    /// Ends a building site or an interstage look by asking for the definition's own asset and
    /// level.
    /// </summary>
    protected Node UseStandardAssetAction() => new TreeAction(_ => UseAsset(Item.Definition));

    /// <summary>
    /// An asset "field01" becomes "field01_interstage01"; the level stays that of the definition.
    /// </summary>
    protected Node UseInterstageAssetAction() => new TreeAction(_ => UseAsset(Item.Definition, Item.Definition.Asset + InterstageSuffix));

    /// <summary>An upgrade looks like the building that it replaces until it is done, unless it has a building site of its own.</summary>
    protected Node UseConstructAssetAction() => new TreeAction(_ =>
    {
        // The level goes with the definition that is passed. An upgrade from level 2 to 3 with its
        // own construct asset is sent as that asset with level 3; without one, the replaced
        // building is sent with its own asset and level 2. If nothing is replaced either, the
        // object shows its finished look.
        if (Item.GetConstructAsset() is { } asset)
            UseAsset(Item.Definition, asset);
        else
            UseAsset(Item.GetUpgradeAsset() ?? Item.Definition);
    });

    /// <summary>
    /// OpenPopupAction plays the same tween itself, so this node is for taps that lead to something
    /// other than that window, such as a harvest.
    /// </summary>
    protected Node StartSelectEffectAction() => new TreeAction(_ => PlaySelectTween());

    protected Node StartConstructEffectAction() => new TreeAction(_ => Squash(0.9f, ConstructCurve));

    /// <summary>The same after a change of state, with sounds, and once the picture has loaded, without.</summary>
    private static Node ChangedOrLoaded(Func<bool, Node> create) => new DecoratorContinue(new PrioritySelector(
        ViewStateChanged(create(true)),
        IsRepresentationLoadedEventDecorator(create(false))));

    /// <summary>
    /// The upgrade is tested first because the construct sound has no condition and would otherwise
    /// win each time. withSound is fixed when the tree is built: the branch for a loaded picture
    /// gets false, so that loading an unfinished building does not announce a new start.
    /// EmptyAction then fills the place in the caller's Sequence.
    /// </summary>
    private Node ConstructSound(bool withSound) => withSound
        ? new PrioritySelector(
            IsUpgradingDecorator(AudioPlayGroupAction("tileobject_upgrade_start", this)),
            AudioPlayGroupAction("tileobject_construct_start", this))
        : EmptyAction();

    /// <summary>
    /// Constructing has to come first. It also counts as passive, since passive means neither
    /// Producing nor WaitForHarvestHalf, and the second branch would show the idle parts on a
    /// building site. WaitForHarvestFull is passive too and shows them.
    /// </summary>
    private Node IdleSprites() => new PrioritySelector(
        IsCurrentViewStateDecorator(Constructing, EnableTaggedSpritesAction("idle", false)),
        IsCurrentViewStatePassiveDecorator(EnableTaggedSpritesAction("idle", true)),
        EnableTaggedSpritesAction("idle", false));

    /// <summary>
    /// Sets all five groups each time, so that nothing is left over from the state before. Where a
    /// part belongs to several groups the later step wins: "hide-never" overrules the three before
    /// it, and "hide-production" has the last word.
    /// </summary>
    private Node SpriteSet(bool moving, bool idle, bool constructing, bool production) => new Sequence(
        EnableLayerObjectsAction(MovingParts, moving),
        EnableTaggedSpritesAction("idle", idle),
        EnableTaggedSpritesAction("show-constructing", constructing),
        EnableTaggedSpritesAction("hide-never", true),
        EnableTaggedSpritesAction("hide-production", production));

    /// <summary>
    /// Gives an empty sequence, not null, while nothing is displayed or when the display object is
    /// of another kind, so callers can loop or call Any without a check.
    /// </summary>
    private IEnumerable<Transform> GetTaggedSprites(string? tag) =>
        (DisplayObject as TileObjectDisplayObject)?.GetTransformsByTag(tag) ?? [];

    /// <summary>Neither for flower beds nor for whole landscapes.</summary>
    private Node ForBuildings(Node child) => IsTileDimensionRangeDecorator(2, 10, 2, 10, child);

    /// <summary>
    /// look gives the level, and also the picture unless asset names another. With an asset given,
    /// the picture and the level can thus come from different sources.
    /// </summary>
    private void UseAsset(TileObjectDefinition look, string? asset = null) => View.SendNotification(
        new ScenicTileObjectUseAssetNotification { TileObjectItem = Item, Asset = asset ?? look.Asset, Level = look.BuildingLevel });
}

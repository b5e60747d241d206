/*
 * Builds the nodes that choose the icon over a tile object and send it to the view. Each loop
 * lists view states in a PrioritySelector, where the first branch that succeeds sets its icon, and
 * the unconditional removal at the end clears what an earlier state left behind. The actions read
 * Item when they run, not when the tree is built, and only send notifications through View. The
 * product icons depend on the rewards that the building gives in its current production.
 */
using Common.Math;
using Common.Tree;
using static Vorn.Model.TileObjectViewState;
using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <remarks>Here: the icon over the tile object that tells its state. There is one at a time.</remarks>
public partial class TileObjectCompositeBaseView
{
    // Under the top of the tile object. What wants a tap hangs lower than what only tells.
    private const float Telling = -1.2f, Calling = -1.4f;

    /// <summary>
    /// When the harvest is full the more valuable sign wins: a building that gives hard and soft
    /// currency shows "icon_hardcurrency_full01", and one that gives none of the three listed goods
    /// shows its first reward. At half only soft currency has an icon, so a building without it
    /// falls through to the removal.
    /// </summary>
    protected Node IconsLoopHarvestDecoratorContinue(string iconConstructing = "Sprites/icon_constructing01") =>
        new DecoratorContinue(ViewStateChanged(new PrioritySelector(
            IsCurrentViewStateDecorator(Constructing, SetIngameIconAction(iconConstructing, Telling)),
            DamageIcons(),
            IsCurrentViewStateDecorator(WaitForHarvestHalf, ProductIcon("softcurrency", "half")),
            IsCurrentViewStateDecorator(WaitForHarvestFull, new PrioritySelector(
                ProductIcon("hardcurrency", "full"),
                ProductIcon("softcurrency", "full"),
                ProductIcon("materialresource", "full"),
                SetIngameRewardIconAction(Telling))),
            RemoveIngameIconAction())));

    /// <summary>
    /// The states exclude each other, so their order is free; just the removal has to stay last.
    /// </summary>
    protected Node IconsLoopCraftingDecoratorContinue() =>
        new DecoratorContinue(IsRepresentationLoadedOrViewStateChangedEventDecorator(new PrioritySelector(
            IsCurrentViewStateDecorator(WaitForHarvestFull, SetIngameIconAction("Sprites/icon_collect01", Calling)),
            IsCurrentViewStateDecorator(Idle, SetIngameIconAction("Sprites/icon_waiting01", Calling)),
            IsCurrentViewStateDecorator(Constructing, SetIngameIconAction("Sprites/icon_constructing01", Telling)),
            DamageIcons(),
            RemoveIngameIconAction())));

    protected Node IconsLoopPatchDecoratorContinue() =>
        new DecoratorContinue(IsRepresentationLoadedOrViewStateChangedEventDecorator(new PrioritySelector(
            IsCurrentViewStateDecorator(Idle, SetIngameIconAction("Sprites/icon_patch_idle01", Calling)),
            DestructingIcon(),
            RemoveIngameIconAction())));

    protected Node RemoveEventDecorator() => IsRemoveEventDecorator(RemoveAllIngameIconsAction());

    /// <summary>
    /// Sends no IconId, and neither does RemoveIngameIconAction, so both speak of the same icon.
    /// </summary>
    protected Node SetIngameIconAction(string asset, float height) =>
        new TreeAction(_ => View.SendNotification(new ScenicIngameIconSetNotification
        {
            Item = Item,
            Asset = asset,
            Offset = new(0, height, 0),
            Data = new() { { "item", Item }, { "facade", Facade } },
        }));

    /// <summary>The first thing that it produces.</summary>
    protected Node SetIngameRewardIconAction(float height) => new TreeAction(_ =>
    {
        // A reward without GainDefinition compares null with 0, which is false, so it is passed
        // over; this is what allows the "!" below. If no reward is left, nothing is sent.
        if (GetProduceRewards().FirstOrDefault(reward => reward.GainDefinition?.Asset.Length > 0) is not { } reward)
            return;

        // A reward with the asset "wood" gives "Sprites/icon_wood01".
        View.SendNotification(new ScenicIngameIconSetNotification
        {
            Item = Item,
            Asset = $"Sprites/icon_{reward.GainDefinition!.Asset}01",
            Offset = new(0, height, 0),
        });
    });

    protected Node RemoveIngameIconAction() =>
        new TreeAction(_ => View.SendNotification(new ScenicIngameIconRemoveNotification { Item = Item }));

    protected Node RemoveAllIngameIconsAction() =>
        new TreeAction(_ => View.SendNotification(new ScenicIngameIconRemoveAllFromItemNotification { Item = Item }));

    /// <param name="alignment">See <see cref="IngameIconAlignment"/>.</param>
    protected Node OneShotIngameIconAction(string asset, Vector3F offset, Vector3F alignment) =>
        new TreeAction(_ => ShowOnce(asset, offset, alignment));

    /// <summary>Where the tile object was tapped.</summary>
    protected Node OneShotFreePositionIngameIconAction(string asset) => new TreeAction(context =>
    {
        // Content differs by kind of event, such as the previous state after a change of state, so
        // its type is tested before it is used as a point.
        if (context is TileObjectBehaviourTreeEvent { Content: Vector3F point })
            ShowOnce(asset, point, IngameIconAlignment.CenteredBottomFront);
    });

    /// <summary>
    /// Fails outside its three states, which lets the selectors that contain it go on to their next
    /// branch.
    /// </summary>
    private Node DamageIcons() => new PrioritySelector(
        IsCurrentViewStateDecorator(WaitForRepair, SetIngameIconAction("Sprites/icon_damaged01", Calling)),
        IsCurrentViewStateDecorator(Repairing, SetIngameIconAction("Sprites/icon_repairing01", Telling)),
        DestructingIcon());

    private Node DestructingIcon() => IsCurrentViewStateDecorator(Destructing, SetIngameIconAction("Sprites/icon_destructing01", Telling));

    /// <summary>
    /// "softcurrency" and "half" give "Sprites/icon_softcurrency_half01". Fails if no reward has
    /// exactly this asset, so that the caller can try the next product.
    /// </summary>
    private Node ProductIcon(string asset, string amount) =>
        HasProduceRewardDecorator(asset, SetIngameIconAction($"Sprites/icon_{asset}_{amount}01", Calling));

    private void ShowOnce(string asset, Vector3F offset, Vector3F alignment) => View.SendNotification(
        new ScenicIngameIconOneShotItemNotification { Item = Item, Asset = asset, Offset = offset, Alignment = alignment });
}

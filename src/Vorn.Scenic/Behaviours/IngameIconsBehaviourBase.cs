using static Vorn.Scenic.GeneralComposites;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>What the notifications about icons lead to. Each node handles one kind and fails for all others.</summary>
public abstract class IngameIconsBehaviourBase
{
    /// <summary>Set before <see cref="Composite"/> is read.</summary>
    public ScenicIngameIconViewComponent ViewComponent { get; set; } = null!;

    public abstract Node Composite { get; }

    protected Node SetItemIcon() => Handles<ScenicIngameIconSetNotification>(icon =>
        ViewComponent.AddItemIcon(icon.Item, icon.Asset, icon.IconId, icon.Offset, icon.Alignment, icon.Data));

    protected Node RemoveItemIcon() =>
        Handles<ScenicIngameIconRemoveNotification>(icon => ViewComponent.RemoveIcon(icon.Item, icon.IconId));

    protected Node RemoveAllItemIcons() =>
        Handles<ScenicIngameIconRemoveAllFromItemNotification>(icons => ViewComponent.RemoveAllIcons(icons.Item));

    protected Node IngameIconOneShotAction() => Handles<ScenicIngameIconOneShotNotification>(icon =>
        ViewComponent.OneShotIcon(icon.Position, icon.Alignment, icon.Asset, icon.Data, icon.Content));

    protected Node IngameIconOneShotItemAction() => Handles<ScenicIngameIconOneShotItemNotification>(icon =>
        ViewComponent.OneShotItemIcon(icon.Item, icon.Data, icon.Asset, "oneshot", icon.Offset, icon.Alignment));

    /// <summary>Lets rewards jump out of the item that gave them.</summary>
    protected Node ShotRewardIconsAction(string asset) => Handles<UserRewardedNotification>(rewarded =>
        ViewComponent.OneShotItemIcon(rewarded.ParentItem, new() { { "items", rewarded.Rewarded } }, asset, "reward", default));

    /// <summary>Icons stay with their item when it gets another picture.</summary>
    protected Node UpdateParentDisplayObject() => Handles<ScenicDisplayObjectChangedNotification>(changed =>
        ViewComponent.HandleDisplayObjectChanged(changed.Item, changed.DisplayObject));
}

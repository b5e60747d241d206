using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>What the notifications about icons lead to. Each node handles one kind and fails for all others.</summary>
public abstract class IngameIconsBehaviourBase
{
    /// <summary>Set before <see cref="Composite"/> is read.</summary>
    public ScenicIngameIconViewComponent ViewComponent { get; set; } = null!;

    public abstract Node Composite { get; }

    protected Node SetItemIcon() => On<ScenicIngameIconSetNotification>(icon =>
        ViewComponent.AddItemIcon(icon.Item, icon.Asset, icon.IconId, icon.Offset, icon.Alignment, icon.Data));

    protected Node RemoveItemIcon() => On<ScenicIngameIconRemoveNotification>(icon => ViewComponent.RemoveIcon(icon.Item, icon.IconId));

    protected Node RemoveAllItemIcons() =>
        On<ScenicIngameIconRemoveAllFromItemNotification>(icons => ViewComponent.RemoveAllIcons(icons.Item));

    protected Node IngameIconOneShotAction() => On<ScenicIngameIconOneShotNotification>(icon =>
        ViewComponent.OneShotIcon(icon.Position, icon.Alignment, icon.Asset, icon.Data, icon.Content));

    protected Node IngameIconOneShotItemAction() => On<ScenicIngameIconOneShotItemNotification>(icon =>
        ViewComponent.OneShotItemIcon(icon.Item, icon.Data, icon.Asset, "oneshot", icon.Offset, icon.Alignment));

    /// <summary>Lets rewards jump out of the item that gave them.</summary>
    protected Node ShotRewardIconsAction(string asset) => On<UserRewardedNotification>(rewarded =>
        ViewComponent.OneShotItemIcon(rewarded.ParentItem, new() { { "items", rewarded.Rewarded } }, asset, "reward", default));

    /// <summary>Icons stay with their item when it gets another picture.</summary>
    protected Node UpdateParentDisplayObject() => On<ScenicDisplayObjectChangedNotification>(changed =>
        ViewComponent.HandleDisplayObjectChanged(changed.Item, changed.DisplayObject));

    private static Node On<T>(Action<T> action)
        where T : class => new Decorator(
            context => context is NotificationEvent { Notification: T },
            new TreeAction(context => action((T)((NotificationEvent)context).Notification)));
}

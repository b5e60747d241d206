using Common.Tree;
using Node = Common.Tree.Composite<object>;

namespace Vorn.Scenic;

/// <summary>
/// Nodes for all trees of the view. A test ticks its child while it holds, and answers as the child does; anything it does
/// not know fails it.
/// </summary>
public static partial class GeneralComposites
{
    public static Node AudioPlayGroupAction(string id, IFacadeBehaviour behaviour) =>
        new TreeAction(_ => behaviour.Facade.AudioManager.Play(id));

    /// <summary>Opens a prompt that only says something.</summary>
    public static Node OpenPromptAction(IFacadeBehaviour behaviour, string asset, string icon) => new TreeAction(_ =>
        behaviour.Facade.SendNotification(
            new ScenicOpenPromptNotification(new ScenicPromptSimpleViewComponent(behaviour.Facade, asset, icon))));

    public static Node TileObjectEditEnableAction(IViewBehaviour behaviour) =>
        new TreeAction(_ => behaviour.View.SendNotification(new ScenicTileObjectEditEnableNotification()));

    public static Node TileObjectEditDisableAction(IViewBehaviour behaviour) =>
        new TreeAction(_ => behaviour.View.SendNotification(new ScenicTileObjectEditDisableNotification()));

    public static Node EmptyAction() => new TreeAction(_ => { });

    /// <summary>Whether one of the campaigns runs.</summary>
    public static Node IsAnyCampaignRunningDecorator(
        ItemManager itemManager, DefinitionManager definitionManager, IReadOnlyCollection<uint> campaignIds, Node child) =>
        new Decorator(
            _ => definitionManager.Campaigns.Entries.Any(campaign => campaignIds.Contains(campaign.Id) && campaign.IsRunning(itemManager)),
            child);

    /// <summary>Whether the player lacks one of these resources for an offer.</summary>
    public static bool LacksAny(OfferItem offer, string[] currencyAssets) =>
        offer.Invoices.Any(invoice => invoice.IsDeficiency && currencyAssets.Contains(invoice.FeeDefinition.Asset));

    /// <summary>Acts on a notification of this type, and fails for anything else.</summary>
    public static Decorator Handles<T>(Action<T> action)
        where T : class => Notifies<T>(new TreeAction(context => action((T)((NotificationEvent)context).Notification)));

    public static Decorator Is<T>(Node child)
        where T : class => new(context => context is T, child);

    public static Decorator Is<T>(Func<T, bool> test, Node child)
        where T : class => new(context => context is T known && test(known), child);

    public static Decorator Notifies<T>(Node child)
        where T : class => new(context => context is NotificationEvent { Notification: T }, child);

    public static Decorator Notifies<T>(Func<T, bool> test, Node child)
        where T : class => new(context => context is NotificationEvent { Notification: T known } && test(known), child);
}

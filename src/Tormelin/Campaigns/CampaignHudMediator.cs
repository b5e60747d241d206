/*
 * Creates an icon when a campaign starts and disposes of it when the campaign ends or the mediator
 * unloads. The dictionary holds the icons in between, and an icon's open event is passed on as a
 * CampaignOpenNotification.
 */
namespace Tormelin;

/// <summary>Keeps an icon at the side of the screen for each running campaign.</summary>
/// <param name="ignoreList">The definitions of those that run without one.</param>
public sealed class CampaignHudMediator(params uint[] ignoreList) : ScenicMediator<CampaignHudMediator>
{
    // An item that has left the world no longer equals what it was.
    private readonly Dictionary<CampaignItem, CampaignHudViewComponent> viewComponentsByCampaign = new(ReferenceEqualityComparer.Instance);

    public static string GetIconPath(CampaignDefinition campaign) => $"UI/hud_promo_{campaign.Asset}";

    public override void OnRegister() =>
        View.RegisterObserver(this, [CampaignBecameActiveNotification.ID, CampaignBecameInactiveNotification.ID]);

    public override void HandleNotification(IViewNotification notification)
    {
        // An ignored campaign never enters the dictionary, so its end finds nothing to remove.
        if (notification is CampaignBecameActiveNotification begun && !ignoreList.Contains(begun.Campaign.DefinitionId))
            AddViewComponent(begun.Campaign);
        else if (notification is CampaignBecameInactiveNotification ended && viewComponentsByCampaign.Remove(ended.Campaign, out var icon))
            icon.Dispose();
    }

    public override void Unload()
    {
        foreach (var icon in viewComponentsByCampaign.Values)
            icon.Dispose();
        // Cleared so that an end notification arriving later cannot dispose of an icon twice.
        viewComponentsByCampaign.Clear();
        base.Unload();
    }

    private void AddViewComponent(CampaignItem campaignItem)
    {
        // The asset name is part of the icon's path, so an empty one gives no icon. A repeated
        // start must stop here, or it would replace the stored icon without disposing of it.
        if (campaignItem.Definition is not { Asset.Length: > 0 } definition || viewComponentsByCampaign.ContainsKey(campaignItem))
            return;

        var icon = viewComponentsByCampaign[campaignItem] = new(Facade, GetIconPath(definition), campaignItem);
        // Subscribed before Load, so that no event raised during loading is missed.
        icon.OnEvent += HandleCustomEvent;
        icon.Load();
    }

    private void HandleCustomEvent(object sender, ViewEventArguments args)
    {
        if (args.Event == ViewEventAction.Open)
            View.SendNotification(new CampaignOpenNotification { Campaign = args.ObjectParameter as CampaignItem });
    }
}

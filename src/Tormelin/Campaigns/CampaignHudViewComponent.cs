/*
 * Gives the campaign item to each open button of the loaded icon, hidden ones included, so that
 * the button's event can name its campaign; the base class places the icon and shows the
 * countdown.
 */
namespace Tormelin;

/// <summary>The icon of a campaign, with the time that is left.</summary>
public sealed class CampaignHudViewComponent(ScenicViewProxy facade, string asset, CampaignItem campaignItem)
    : HudIconViewComponentBase(
        facade, asset, campaignItem.Definition.SortIndex, Countdown.Of(facade.ItemManager, now => campaignItem.Expired - now))
{
    protected override void OnLoadComplete()
    {
        foreach (var button in Window.Container!.Object.GetAllBelow<ButtonCustomEvent>(inactive: true))
        {
            if (button.OnClickEvent == ViewEventAction.Open)
                button.ObjectParameter = campaignItem;
        }

        base.OnLoadComplete();
    }
}

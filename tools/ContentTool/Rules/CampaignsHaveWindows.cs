/*
 * Reports each campaign whose icon, window or teaser has no blueprint. The paths come from the
 * same mediators as the window names, so the rule follows their naming, and each missing path
 * gives its own line.
 */
using Engine;
using Tormelin;
using Vorn.Model;

namespace ContentTool;

/// <summary>A campaign finds its icon, its window and its teaser by their names.</summary>
internal sealed class CampaignsHaveWindows : IContentRule
{
    public IEnumerable<string> Faults(string folder)
    {
        Assets.Root = folder;
        var content = Content.Current;
        // Floating campaigns are skipped. QuietSunday is excused only from its icon and still
        // needs both windows.
        return
        [
            .. from campaign in content.Definitions.Campaigns.Entries
               where campaign is not CampaignFloatingDefinition
               let window = CampaignMediator.GetWindowAssetNameByCampaign(campaign)
               from path in new[]
               {
                   CampaignHudMediator.GetIconPath(campaign), CampaignMediator.GetWindowPath(window, isTeaser: false),
                   CampaignMediator.GetWindowPath(window, isTeaser: true),
               }
               where campaign.Id != KnownIds.QuietSunday || path != CampaignHudMediator.GetIconPath(campaign)
               where !Assets.Has<SceneObject>(path)
               select content.Fault(campaign, $"there is no blueprint \"{path}\""),
        ];
    }
}

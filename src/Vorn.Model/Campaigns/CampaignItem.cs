/*
 * Stands for a campaign the player owns, which CampaignDefinition.IsRunning looks up by
 * definition.
 */
namespace Vorn.Model;

public class CampaignItem : RootItem
{
    public new CampaignDefinition Definition => (CampaignDefinition)base.Definition!;
}

/*
 * Narrows the definition to a floating campaign; the cast throws for another kind.
 */
namespace Vorn.Model;

public sealed class CampaignFloatingItem : CampaignItem
{
    public new CampaignFloatingDefinition Definition => (CampaignFloatingDefinition)base.Definition;
}
